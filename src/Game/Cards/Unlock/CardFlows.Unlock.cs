namespace Vantor;

public static partial class CardFlows
{
    static partial void QueueUpgradePresentation(ScreenServices services, VantorCurrency card, Action onLeave) =>
        services.presentationManager.InitUpgradingCardUnlockPresentation(
            services.currencyManager.GetCurrencyConnector(card.upgradeableId),
            onLeave
        );
}
