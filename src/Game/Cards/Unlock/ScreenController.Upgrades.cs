using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// What an upgrade has brought is shown when the player comes back to the alley. Nothing interrupts a hand that upgrades one card
/// after another.
/// </summary>
public sealed partial class ScreenController
{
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
        if (services.GetPowerInfo(category) is not { } power)
            ShowInAlley(effect, () => effect.WillShowModifierPresentationPopup ? SumOfLevels() : card.currentLevel);
        else if (power.HasRisenSince(before)) // otherwise the card has told it all
            ShowInAlley(effect, () => services.GetPowerInfo(category)?.level);
    }

    /// <summary>For a new card.</summary>
    public void PresentInAlley(VantorCurrency card) =>
        ShowInAlley(new CardUnlockSkipDialogPresentation(services, card, null), () => card.currentLevel);

    /// <summary>By a window, or by that of a new card in a moment.</summary>
    private bool IsCovered =>
        services.dialogManager.activeDialogCount > 0
        || services.presentationManager.HasPresentationType(PresentationType.CardUnlock);

    /// <param name="getLevel">If that has changed by then, a later upgrade shows more.</param>
    private void ShowInAlley(IPresentable effect, Func<int?> getLevel)
    {
        seasonLifetime.Run(WaitForAlley(getLevel()));

        IEnumerator WaitForAlley(int? level)
        {
            yield return new Until(() => currentScreen == ScreenId.Scheme && !IsCovered);
            if (getLevel() == level)
                services.presentationManager.QueuePresentation(effect);
        }
    }

    /// <summary>Changes with each upgrade. Of many cards for other seasons, only the last one's popup is worth a click.</summary>
    private int SumOfLevels() => services.currencyManager.GetAllVantorCurrencies().Sum(card => card.currentLevel);
}
