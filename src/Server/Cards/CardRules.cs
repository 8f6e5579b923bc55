namespace Vantor.Server;

/// <summary>The player's cards: their levels, and the burning of spare copies.</summary>
internal sealed class CardRules : IServerFeature
{
    public void Register(FeatureRegistry server)
    {
        server.KeptFields.Add(UpgradeableCurrencySavedData.UPGRADE_LEVEL, UpgradeableCurrencySavedData.IS_UNLOCKED);
        server.Rules.Add<UpgradeAction>(Upgrade);
        server.Rules.Add<BurnCardsAction>(Burn);
    }

    private static void Upgrade(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        new UpgradeAction(game.Currencies.GetVantorCurrency(action.Text("upgradeableId")), game.Currencies, game.Clock).Do();
    }

    private static void Burn(BatchReplay replay, SentAction action)
    {
        var (game, cards) = (replay.Game, action.Amounts("cards"));
        if (
            !cards.TrueForAll(card =>
                card.amount >= 1 && double.IsInteger(card.amount) && game.Currencies.IsVantorCurrency(card.currencyId)
            )
        )
            throw RefusedException.InvalidActions("Only whole copies of cards burn");
        if (!FeatureGates.IsOpen(game.UserData, game.Records, FeatureName.SellCards))
            return;

        var crystals = CrystalValue.Of(cards, game.LoadedContent, game.Economy, game.Records).Total;
        new BurnCardsAction(cards, crystals, CurrencyIds.Crystals, game.Currencies, game.Clock).Do();
    }
}
