using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// What a row of upgrades brings the schemes is shown when the player sees them: back in the alley, or after the last upgrade where
/// they stand beside the game. Anything else is told where the upgrades were made, once the row is over.
/// </summary>
public sealed class UpgradeEffects(ScreenServices services)
{
    /// <summary>What waits to be shown of them shows their next upgrades, too.</summary>
    private readonly HashSet<VantorCurrency> waitingCards = [];

    private ScreenController Screens => services.screenController;

    /// <param name="onLeave">Called if a lesson leads the player away, so the caller's dialog has to go.</param>
    public void Present(VantorCurrency card, ShowModifierPresentationHandler? onLeave)
    {
        var effect = new CardUnlockSkipDialogPresentation(services, card, null)
        {
            StaysInPlace = true,
            TotalBefore = card.GetTotals(services.currencyManager).Before,
        };
        if (services.presentationManager.IsTutorialPlaying)
            services.presentationManager.InitUpgradingCardUnlockPresentation(
                services.currencyManager.GetCurrencyConnector(card.upgradeableId),
                onLeave
            );
        else
            ShowInTime(card, effect);
    }

    /// <summary>For a new card.</summary>
    /// <param name="onShown">Called when all schemes have shown what it brings.</param>
    public void PresentInAlley(VantorCurrency card, Action onShown)
    {
        var effect = new CardUnlockSkipDialogPresentation(services, card, null);
        effect.onPresentationFlowComplete += onShown;
        ShowInTime(card, effect);
    }

    /// <summary>No window or scene covers them, nor will that of a new card in a moment.</summary>
    private bool SeesSchemes(CardUnlockPresentationBase effect) =>
        (
            Screens.currentScreen == ScreenId.Scheme
            || (
                Screens.navBar.Object.IsActive
                && effect.AffectedSchemeIds is [_, ..] ids
                && Array.TrueForAll(ids, id => Screens.IsInSight(Screens.GetScheme(id)))
            )
        )
        && services.dialogManager.activeDialogCount == 0
        && !services.presentationManager.HasPresentationType(PresentationType.CardUnlock)
        && !services.presentationManager.HasPresentationType(PresentationType.Plotpoint);

    /// <summary>As long as a card is open, the player may go on upgrading it. The click that closes it brings its news at once.</summary>
    private bool IsRowOver() =>
        !services
            .viewManager.TryGetAll<IView, IViewData>()
            .Any(view =>
                view is CardUpgradeEffectView or SchemeCardUpgradeDialog or CardDetailsDialog { isTransitioning: false }
            );

    private void ShowInTime(VantorCurrency card, CardUnlockPresentationBase effect)
    {
        if (waitingCards.Add(card))
            Screens.seasonLifetime.Run(Wait());

        IEnumerator Wait()
        {
            try
            {
                yield return new Until(() => IsRowOver() && (effect.WillShowModifierPresentationPopup || SeesSchemes(effect)));
            }
            finally
            {
                waitingCards.Remove(card); // also if the season ends first
            }

            services.presentationManager.QueuePresentation(effect);
        }
    }
}
