namespace Vantor.Server;

/// <summary>The player's cards and their levels.</summary>
internal sealed class CardRules : IServerFeature
{
    public void Register(FeatureRegistry server)
    {
        server.KeptFields.Add(UpgradeableCurrencySavedData.UPGRADE_LEVEL, UpgradeableCurrencySavedData.IS_UNLOCKED);
        server.Rules.Add<UpgradeAction>(Upgrade);

        // No screen sells or burns cards yet.
        server.Rules.Accept<RefreshPurchasableCardsAction>();
        server.Rules.Refuse<PurchaseCardAction>();
        server.Rules.Refuse<BurnCardsAction>();
    }

    private static void Upgrade(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        new UpgradeAction(game.Currencies.GetVantorCurrency(action.Text("upgradeableId")), game.Currencies, game.Clock).Do();
    }
}
