using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// What an upgrade has brought is shown when the player comes back to the alley. Nothing interrupts a hand that upgrades one card
/// after another.
/// </summary>
public sealed partial class ScreenController
{
    /// <summary>A player who is buying customers gets a popup only after such a pause.</summary>
    private const float SecondsWithoutClick = 1;

    /// <param name="onLeave">Called if a lesson leads the player away, so the caller's dialog has to go.</param>
    public void PresentUpgrade(VantorCurrency card, ShowModifierPresentationHandler? onLeave)
    {
        if (services.presentationManager.IsTutorialPlaying)
        {
            var connector = services.currencyManager.GetCurrencyConnector(card.upgradeableId);
            services.presentationManager.InitUpgradingCardUnlockPresentation(connector, onLeave);
            return;
        }

        var (category, before) = (card.MainModifier().modifierCategory, card.GetTotals(services.currencyManager).Before);
        var effect = new CardUnlockSkipDialogPresentation(services, card, null) { StaysInPlace = true, TotalBefore = before };
        if (services.GetPowerInfo(category) is null)
            ShowInAlley(effect, () => effect.WillShowModifierPresentationPopup ? SumOfLevels() : card.currentLevel);
        else if (services.HasPowerRisen(category, before)) // otherwise the card has told it all
            ShowInAlley(effect, () => services.GetPowerInfo(category)?.level);
    }

    /// <summary>For a new card.</summary>
    /// <param name="onShown">Called when all schemes have shown what it brings.</param>
    public void PresentInAlley(VantorCurrency card, Action onShown)
    {
        var effect = new CardUnlockSkipDialogPresentation(services, card, null);
        effect.onPresentationFlowComplete += onShown;
        ShowInAlley(effect, () => card.currentLevel);
    }

    /// <summary>No window or scene covers it, nor will that of a new card in a moment.</summary>
    private bool SeesAlley =>
        currentScreen == ScreenId.Scheme
        && services.dialogManager.activeDialogCount == 0
        && !services.presentationManager.HasPresentationType(PresentationType.CardUnlock)
        && !services.presentationManager.HasPresentationType(PresentationType.Plotpoint);

    /// <param name="getLevel">If that has changed by then, a later upgrade shows more.</param>
    private void ShowInAlley(CardUnlockPresentationBase effect, Func<int?> getLevel)
    {
        seasonLifetime.Run(WaitForAlley(getLevel()));

        IEnumerator WaitForAlley(int? level)
        {
            do
            {
                yield return new Until(() => SeesAlley);
                if (effect.WillShowModifierPresentationPopup)
                    yield return MouseRest.UntilClicksEnd(SecondsWithoutClick);
            } while (!SeesAlley);

            if (getLevel() == level)
                services.presentationManager.QueuePresentation(effect);
        }
    }

    /// <summary>Changes with each upgrade. Of many cards for other seasons, only the last one's popup is worth a click.</summary>
    private int SumOfLevels() => services.currencyManager.GetAllVantorCurrencies().Sum(card => card.currentLevel);
}
