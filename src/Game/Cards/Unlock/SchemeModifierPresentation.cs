using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Scrolls to a scheme and pops the card's bonus up over it.</summary>
public sealed class SchemeModifierPresentation(ScreenServices services, string schemeId, VantorCurrency card)
    : LivingPresentation(services)
{
    /// <summary>Short, because a card can help eight schemes, and each of them is visited in turn.</summary>
    private const float SecondsToScroll = 0.15f;

    /// <summary>The bonus itself stays longer, while the list already moves on.</summary>
    private const float SecondsToLook = 0.25f;

    private const float RoomForSticker = 180;

    public event Action? onPresentationCompleteExtern;

    public override PresentationType presentationType => PresentationType.SchemeModifier;

    private ScreenController Screens => services.screenController;

    private bool IsLast => !services.presentationManager.HasPresentationType(presentationType, other => other != this);

    protected override void Begin()
    {
        lifetime.OnEnd(ShowHudAfterLast); // also if it ends before its visit begins: the one before has hidden the bars
        lifetime.Run(Visit(Screens.GetScheme(schemeId)));
    }

    private IEnumerator Visit(SchemeContainerView scheme)
    {
        yield return new Until(() => services.dialogManager.activeDialogCount == 0); // a window would cover the scheme

        lifetime.Follow(scheme, nameof(scheme.onSchemeHidden), PresentationComplete);
        lifetime.Follow(Screens, nameof(Screens.onBeginDrag), Cancel);
        Screens.SetHudVisibility(false);
        Screens.ScrollToScheme(
            schemeId,
            switchToHomeScreen: true,
            new AutoScrollParameters(AutoScrollAlignment.TargetVisible, false, false) { Seconds = SecondsToScroll },
            onComplete: null
        );
        yield return new Until(() => Screens.currentScreen == ScreenId.Scheme);
        yield return new Seconds(SecondsToScroll);

        var effect = ShowEffect(scheme);
        yield return new Seconds(SecondsToLook);
        if (IsLast)
            yield return new Until(() => effect.HasEnded); // then the goals come back, and the list moves

        PresentationComplete();
    }

    /// <returns>Ends with the effect.</returns>
    private Lifetime ShowEffect(SchemeContainerView scheme)
    {
        var showing = scheme.lifetime.Nested();
        var effect = showing.AddView<SchemeModifierEffectView>(services, scheme.modifierEffectContainer);
        effect.Init(card, card.MainModifierAt(card.currentLevel), services.viewDataManager);
        if (scheme.Transform.Size.Y < RoomForSticker)
            FitIntoRow(effect.Transform, scheme);
        effect.onComplete += showing.End;
        showing.Layer(services.layerManager, effect.layerableElements, scheme.effectLayer);
        showing.Layer(services.layerManager, effect.layerableText, scheme.effectLayer);
        return showing;
    }

    /// <summary>In the narrow row of a closed scheme the bonus is smaller and in the middle, or it would lie on the one before.</summary>
    private static void FitIntoRow(Transform effect, SchemeContainerView scheme)
    {
        effect.LocalScale = new Vector3(scheme.Transform.Size.Y / RoomForSticker);
        effect.Offset -= scheme.modifierEffectContainer.Offset;
    }

    private void ShowHudAfterLast()
    {
        if (IsLast)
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
    public void Init(VantorCurrency card, ModifierData modifierData, ViewDataManager viewDataManager)
    {
        var amount = Math.Round(modifierData.GetAmount(card.currentLevel), 2);
        Show(modifierData, modifierData.modifierType.Write(amount), viewDataManager);
    }
}

[Authored]
public sealed class SchemeModifierEffectViewData : ViewDataTemplate;
