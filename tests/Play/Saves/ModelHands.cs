namespace Vantor.Play;

/// <summary>Calls the model directly, for a game without screens.</summary>
internal sealed class ModelHands(Loader game) : IHands
{
    public void Collect(VantorScheme scheme) => scheme.Collect(1);

    public void Buy(VantorScheme scheme) => scheme.Buy();

    public void Automate(VantorScheme scheme) => scheme.Automate();

    public void BuyCustomers(VantorScheme scheme, int count) => scheme.IncrementProgression(count);

    public void ClaimGoal(int slot) => game.Episode!.ClaimGoal(game.Episode.goals[slot]!);

    public void Upgrade(VantorCurrency card) => card.Upgrade();

    public void Open(TimerGachaReward freeCrate) => freeCrate.Claim();

    public void BuyCopy(string cardId)
    {
        var store = game.Resolve<PurchaseCardsManager>();
        store.PurchaseCard(cardId, CurrencyIds.Beer, store.GetPrice(cardId), null);
    }

    public void BuyCrate(string productId)
    {
        var product = MakeProduct(game, productId);
        var crate = (VantorGachaReward)game.Services.rewardManager.GetReward(product.productData.rewardId);
        crate.Draw(followsIncome: true, mostRequests: 1, results => Buy(product, results!));
    }

    public void BuyCash(string productId) => Buy(MakeProduct(game, productId), crateResults: null);

    public static IProduct MakeProduct(Loader game, string id)
    {
        var services = game.Services;
        return services
            .dataManager.GetData<IProductData>(id)
            .CreateProduct(services.dataManager, services.timerService, services.userData);
    }

    private void Buy(IProduct product, RewardResult[]? crateResults)
    {
        var services = game.Services;
        services.actionManager.QueueAction(
            new PurchaseNonPremiumProductAction(
                product,
                services.currencyManager,
                services.rewardManager,
                services.dataManager,
                services.userData,
                null,
                services.timerService,
                crateResults
            )
        );
    }
}
