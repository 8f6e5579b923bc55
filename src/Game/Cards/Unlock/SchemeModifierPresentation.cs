using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Scrolls to a scheme and pops the card's bonus up over it.</summary>
public sealed class SchemeModifierPresentation(ScreenServices services, string schemeId, VantorCurrency card)
    : LivingPresentation(services)
{
    /// <summary>In seconds. It limits the wait, because a scroll that another one replaces never reports its end.</summary>
    private const float LongestScroll = 3;

    public event Action? onPresentationCompleteExtern;

    public override PresentationType presentationType => PresentationType.SchemeModifier;

    private ScreenController Screens => services.screenController;

    protected override void Begin()
    {
        var scheme = Screens.GetScheme(schemeId);
        lifetime.Follow(scheme, nameof(scheme.onSchemeHidden), PresentationComplete);
        lifetime.Follow(Screens, nameof(Screens.onBeginDrag), Cancel);
        Screens.SetHudVisibility(false);
        lifetime.OnEnd(GiveScreenBack);

        var scrolling = lifetime.Nested();
        scrolling.After(LongestScroll, PresentationComplete);
        Screens.ScrollToScheme(
            schemeId,
            switchToHomeScreen: true,
            AutoScrollParameters.Locking(AutoScrollAlignment.TargetVisible),
            () =>
            {
                scrolling.End();
                if (!lifetime.HasEnded)
                    ShowEffect(scheme);
            }
        );
    }

    private void ShowEffect(SchemeContainerView scheme)
    {
        var effect = lifetime.AddView<SchemeModifierEffectView>(services, scheme.modifierEffectContainer);
        effect.Init(card, card.MainModifier(), services.viewDataManager);
        effect.onComplete += PresentationComplete;
        lifetime.Layer(services.layerManager, effect.layerableElements, scheme.effectLayer);
        lifetime.Layer(services.layerManager, effect.layerableText, scheme.effectLayer);
    }

    /// <summary>Also between two effects, because those that wait may be dropped without a word.</summary>
    private void GiveScreenBack()
    {
        if (Screens.currentScreen != ScreenId.Scheme)
            Screens.UnlockScrollerAfterScreenSwitch();
        Screens.SetHudVisibility(Screens.currentScreen is not (ScreenId.Gacha or ScreenId.DumpsterFire));
    }

    private void PresentationComplete()
    {
        Complete();
        onPresentationCompleteExtern?.Invoke();
    }
}

/// <summary>Shows over a scheme the bonus that a card now gives it.</summary>
public sealed class SchemeModifierEffectView : SchemeStickerView
{
    /// <summary>For the card that has opened a scheme and multiplies nothing yet.</summary>
    [Authored]
    private LocalizableString newSchemeLocId = null!;

    public void Init(VantorCurrency card, ModifierData modifierData, ViewDataManager viewDataManager)
    {
        var text = modifierData.IsNeutralAt(card.currentLevel)
            ? newSchemeLocId
            : modifierData.modifierType.Write(Math.Round(modifierData.GetAmount(card.currentLevel), 2));
        Show(modifierData, text, viewDataManager);
    }
}

[Authored]
public sealed class SchemeModifierEffectViewData : ViewDataTemplate;
