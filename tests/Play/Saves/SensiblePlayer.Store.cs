namespace Vantor.Play;

/// <content>What he buys in the store.</content>
internal sealed partial class SensiblePlayer
{
    private const string BiscuitTin = "Product11";

    private void Shop()
    {
        var services = game.Services;
        var product = services
            .dataManager.GetData<IProductData>(BiscuitTin)
            .CreateProduct(services.dataManager, services.timerService, services.userData);
        if (!Currencies.HasCurrencyAmount(CurrencyIds.Eggs, product.GetCost(0)))
            return;

        ((VantorGachaReward)services.rewardManager.GetReward(product.productData.rewardId)).Draw(
            followsIncome: true,
            mostRequests: 1,
            results =>
                services.actionManager.QueueAction(
                    new PurchaseNonPremiumProductAction(
                        product,
                        Currencies,
                        services.rewardManager,
                        services.dataManager,
                        services.userData,
                        null,
                        services.timerService,
                        results!
                    )
                )
        );
    }
}
