namespace Vantor.Play;

/// <content>What the player buys in the store.</content>
internal sealed partial class SensiblePlayer
{
    private const string BiscuitTin = "Product11";

    private void Shop()
    {
        BuyMissingCopies();
        BuyCrate();
    }

    /// <summary>Only of a card that a scheme or a goal asks for.</summary>
    private void BuyMissingCopies()
    {
        var store = game.Resolve<PurchaseCardsManager>();
        store.RefreshPurchasableCards(game.Services.timerService.GetUnixTimeStampInMilliseconds(), forceRefresh: false);
        var needed = Schemes.SelectMany(MissingLevels).ToHashSet();
        foreach (var id in store.purchasableCardIds.ToArray())
        {
            var (card, price) = (Currencies.GetVantorCurrency(id), store.GetPrice(id));
            var lacksCopies = !card.isMaxLevel && !card.Has(card.GetUpgradeRequirement(id));
            if (lacksCopies && (needed.Contains(id) || IsAskedFor(card)) && Currencies.HasCurrencyAmount(Beer, price))
                hands.BuyCopy(id);
        }
    }

    private void BuyCrate()
    {
        var services = game.Services;
        var product = services
            .dataManager.GetData<IProductData>(BiscuitTin)
            .CreateProduct(services.dataManager, services.timerService, services.userData);
        if (Currencies.HasCurrencyAmount(CurrencyIds.Eggs, product.GetCost(0)))
            hands.BuyCrate(BiscuitTin);
    }
}
