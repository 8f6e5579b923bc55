namespace Vantor.Server;

/// <summary>What the player buys for a currency of the game.</summary>
internal sealed class PurchaseRules : IServerFeature
{
    public void Register(FeatureRegistry server)
    {
        server.KeptFields.Add(
            VantorContentSavedData.INCREMENTING_PRODUCT_LAST_RESET_TIME,
            VantorContentSavedData.INCREMENTING_PRODUCT_PURCHASE_AMOUNT
        );
        server.Rules.Add<PurchaseNonPremiumProductAction>(Purchase);
        server.Rules.Add<BuyMissingCurrencyAction>(BuyMissing);
        server.Rules.Add<EnableTimerGachaAction>(BeginPricePeriods);
        server.BeforeContentBegins += (player, contentId, now) =>
        {
            foreach (var id in server.Content.GetRecords(contentId).GetData<VantorContentData>(contentId).incrementingProductIds)
                player.State.LimitTime(
                    contentId,
                    SavedDataUtilities.GetKey(id, VantorContentSavedData.INCREMENTING_PRODUCT_LAST_RESET_TIME),
                    now
                );
        };
    }

    private static void Purchase(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        var data = game.Records.GetData<IProductData>(action.Text("productId"));
        RequireOnSale(game, data);
        var product = data.CreateProduct(game.Records, game.Clock, game.UserData);
        if (!game.Currencies.HasCurrencyAmount(data.currencyId, product.GetCost(game.Clock.GetUnixTimeStampInMilliseconds())))
            return;

        var results = game.Rewards.GetReward(data.rewardId) is VantorGachaReward crate
            ? replay.Draw(crate, action.ClaimedRewards())
            : null;
        new PurchaseNonPremiumProductAction(
            product,
            game.Currencies,
            game.Rewards,
            game.Records,
            game.UserData,
            null,
            game.Clock,
            results
        ).Do();
    }

    /// <summary>The free crate has a tile, but is opened by an action of its own.</summary>
    private static void RequireOnSale(SeasonReplay game, IProductData data)
    {
        if (data is not { isActive: true, productType: ProductType.NonPremium })
            throw RefusedException.InvalidActions($"{data.id} is not sold for a currency of the game");

        if (data is IncrementingProductData { needsStove: true } && !IsOpen(game, FeatureName.SellCards))
            throw RefusedException.InvalidActions($"{data.id} is not for sale yet");
        if (data is BaseOfferData offer)
            OfferRules.RequireOnSale(game, offer);
        else if (!game.Content.vantorContentData.Sells(data.id, game.Records))
            throw RefusedException.InvalidActions($"{data.id} is not in this store");
    }

    /// <summary>The server works out by itself what the card lacks. What the game says that it bought doesn't count.</summary>
    private static void BuyMissing(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        var (card, paying) = (game.Currencies.GetVantorCurrency(action.Text("subsource")), action.Text("inputCurrencyId"));
        if (!IsSoldForMoney(game.Records, paying) || !card.isUnlocked || !IsOpen(game, FeatureName.BuyCurrency))
            throw RefusedException.InvalidActions($"{paying} buys nothing for {card.upgradeableId}");

        var rates = game.LoadedContent.exchangeRateCollection!;
        var missing = card.isMaxLevel ? [] : card.GetMissingRequirements(game.Currencies);
        var shortfall = new Shortfall(missing, paying, rates, game.Currencies);
        if (game.Currencies.HasCurrencyAmount(paying, shortfall.Price))
            new BuyMissingCurrencyAction(
                shortfall.GetAmounts(),
                UpgradeAction.ACTION_ID,
                card.upgradeableId,
                paying,
                rates,
                game.Currencies,
                game.Clock
            ).Do();
    }

    private static bool IsOpen(SeasonReplay game, FeatureName feature) =>
        FeatureGates.IsOpen(game.UserData, game.Records, feature);

    private static bool IsSoldForMoney(IDataManager records, string currencyId) =>
        records
            .GetAllData<IProductData>()
            .Any(product =>
                product.isPremium
                && records.GetData<IRewardData>(product.rewardId) is CurrencyRewardData pack
                && pack.currencyId == currencyId
            );

    /// <summary>
    /// The tutorial's free crate brings all prices back to their first. A lesson that was cut short does so again, but only until
    /// something is bought, or a changed game would never pay a raised price. The fair's free crate leaves the prices alone.
    /// </summary>
    private static void BeginPricePeriods(BatchReplay replay, SentAction action)
    {
        var (content, saved) = (replay.Game.Content.vantorContentData, replay.Game.Content.vantorContentSavedData);
        var products = saved.incrementingProductSavedDatas;
        if (
            !content.isEvent
            && (products.Any(product => product.lastResetTime == 0) || products.All(product => product.purchaseAmount == 0))
        )
            saved.ResetIncrementingProducts(replay.Game.Clock.GetUnixTimeStampInMilliseconds());
    }
}
