using System.Collections;

namespace Vantor;

/// <summary>Leads to the alley after upgrades, where the schemes show what these have brought.</summary>
public sealed partial class ScreenController
{
    /// <summary>For a look at the new level.</summary>
    private const float SecondsToSee = 1.5f;

    /// <summary>For the choice of the next upgrade, if there is one.</summary>
    private const float SecondsToChoose = 10;

    private readonly List<VantorCurrency> upgradedCards = [];

    /// <summary>
    /// Nobody is taken away between two upgrades: this waits until the mouse has rested for a moment, and then shows them all.
    /// </summary>
    /// <param name="isAtCard">False once the player has turned to something else. The schemes' new bonuses then wait in the alley.</param>
    /// <param name="onLeave">Called if the player is led away, so the caller's dialog has to go.</param>
    public void PresentUpgrade(VantorCurrency card, Func<bool> isAtCard, ShowModifierPresentationHandler? onLeave)
    {
        upgradedCards.Remove(card);
        upgradedCards.Add(card);
        if (services.presentationManager.IsTutorialPlaying)
            ShowUpgrades(isAtCard: true, onLeave);
        else
            seasonLifetime.Run(ShowWhenAtRest(card, isAtCard, onLeave));
    }

    /// <summary>Remembers what the player sees on a screen. The result leads back there, and follows no mark to other cards.</summary>
    public Action RememberWayBack(ScreenId screenId)
    {
        var showPlace = screens.GetValueOrDefault(screenId) is CardScreenView cards ? cards.RememberPlace() : () => { };
        return () => ShowScreenThen(screenId, showPlace);
    }

    private IEnumerator ShowWhenAtRest(VantorCurrency card, Func<bool> isAtCard, ShowModifierPresentationHandler? onLeave)
    {
        var (rest, screen, dialogs) = (new MouseRest(), currentScreen, services.dialogManager.activeDialogCount);
        var patience = CanUpgradeMore(card) ? SecondsToChoose : SecondsToSee;
        while (IsLatest() && !IsHome() && !(IsStillThere() && rest.Seconds >= patience))
        {
            yield return null;
            if (IsStillThere())
                rest.Update();
            else
                rest = new MouseRest(); // what covers the cards has the player's attention until it is gone
        }

        if (IsLatest()) // or a later upgrade takes this one along
            ShowUpgrades(IsStillThere(), onLeave);

        bool IsLatest() => upgradedCards.LastOrDefault() == card;

        bool IsHome() => currentScreen == ScreenId.Scheme && services.dialogManager.activeDialogCount == 0;

        bool IsStillThere() => currentScreen == screen && isAtCard() && services.dialogManager.activeDialogCount <= dialogs;
    }

    private bool CanUpgradeMore(VantorCurrency card) =>
        card.CanUpgrade()
        || services
            .currencyManager.GetAllVantorCurrencies()
            .Any(other => other.isUnlocked && other.CanUpgrade() && ScreenOfCard(other.upgradeableId) == currentScreen);

    private void ShowUpgrades(bool isAtCard, ShowModifierPresentationHandler? onLeave)
    {
        services.presentationManager.PresentUpgrades([.. upgradedCards.Where(CanBeSeen)], withPopups: isAtCard, onLeave);
        upgradedCards.Clear();
    }

    /// <summary>What helps all schemes is shown on those that are open, and a season begins without any.</summary>
    private bool CanBeSeen(VantorCurrency card) =>
        card.MainModifier() is not { affectAll: true } modifier
        || !modifier.IsSchemeEffect()
        || currentEpisode?.businesses.Any(scheme => scheme.businessSavedData.isPurchased) is true;
}
