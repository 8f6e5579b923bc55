using System.Collections;
using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// Pops the card's bonus up over a scheme. A card that helps all schemes shows it on one after the other, without scrolling and
/// without the player having to wait: the next click ends that, and does what it was aimed at.
/// </summary>
/// <param name="staysInPlace">Whether a scheme that is closed or out of sight is left out. Otherwise the alley scrolls to it.</param>
public sealed class SchemeModifierPresentation(
    ScreenServices services,
    string schemeId,
    VantorCurrency card,
    int levelBefore,
    bool staysInPlace
) : LivingPresentation(services)
{
    /// <summary>In seconds. It limits the wait, because a scroll that another one replaces never reports its end.</summary>
    private const float LongestScroll = 1.5f;

    /// <summary>The next scheme's bonus pops up while this one still flies away.</summary>
    private const float SecondsBeforeNext = 0.3f;

    public event Action? onPresentationCompleteExtern;

    public override PresentationType presentationType => PresentationType.SchemeModifier;

    private ScreenController Screens => services.screenController;

    protected override void Begin()
    {
        var scheme = Screens.GetScheme(schemeId);
        if (staysInPlace && (!scheme.Object.IsActive || !scheme.Scheme.businessSavedData.isPurchased))
        {
            PresentationComplete();
            return;
        }

        lifetime.Follow(scheme, nameof(scheme.onSchemeHidden), PresentationComplete);
        lifetime.Follow(Screens, nameof(Screens.onBeginDrag), Cancel);
        lifetime.OnEachPress(EndAll);
        if (staysInPlace || Screens.IsInSight(scheme)) // the schemes that the player is busy with stay under the mouse
            lifetime.Run(ShowEffect(scheme));
        else
            ScrollTo(scheme);
    }

    private void ScrollTo(SchemeContainerView scheme)
    {
        lifetime.OnEnd(() =>
        {
            if (Screens.currentScreen != ScreenId.Scheme)
                Screens.UnlockScrollerAfterScreenSwitch();
        });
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
                    lifetime.Run(ShowEffect(scheme));
            }
        );
    }

    /// <summary>The effect belongs to the scheme, and plays to its end whatever comes next. That of another card is over first.</summary>
    private IEnumerator ShowEffect(SchemeContainerView scheme)
    {
        yield return new Until(() => !scheme.Object.GetBelow<SchemeModifierEffectView>().Any());
        var showing = scheme.lifetime.Nested();
        var effect = showing.AddView<SchemeModifierEffectView>(services, scheme.modifierEffectContainer);
        effect.Init(card, levelBefore, card.MainModifier(), services.viewDataManager);
        effect.onComplete += showing.End;
        showing.Layer(services.layerManager, effect.layerableElements, scheme.effectLayer);
        showing.Layer(services.layerManager, effect.layerableText, scheme.effectLayer);
        lifetime.After(SecondsBeforeNext, PresentationComplete);
    }

    private bool EndAll(Vector2 place)
    {
        Screens.UnlockScrollerAfterScreenSwitch();
        foreach (var ended in services.presentationManager.RemovePresentationType(PresentationType.SchemeModifier))
            (ended as SchemeModifierPresentation)?.onPresentationCompleteExtern?.Invoke();
        return true;
    }

    private void PresentationComplete()
    {
        Complete();
        onPresentationCompleteExtern?.Invoke();
    }
}

/// <summary>Shows over a scheme what a card gives it, and after an upgrade what it gave before.</summary>
public sealed class SchemeModifierEffectView : SchemeStickerView
{
    /// <summary>For the card that has opened a scheme and multiplies nothing yet.</summary>
    [Authored]
    private LocalizableString newSchemeLocId = null!;

    public void Init(VantorCurrency card, int levelBefore, ModifierData modifierData, ViewDataManager viewDataManager)
    {
        var (level, now) = (card.currentLevel, At(card.currentLevel));
        var text =
            modifierData.IsNeutralAt(level) ? newSchemeLocId
            : levelBefore >= 0 ? $"<size=65%>{At(levelBefore)} →</size><br>{now}"
            : now;
        Show(modifierData, text, viewDataManager);

        string At(int someLevel) => modifierData.modifierType.Write(Math.Round(modifierData.GetAmount(someLevel), 2));
    }
}

[Authored]
public sealed class SchemeModifierEffectViewData : ViewDataTemplate;
