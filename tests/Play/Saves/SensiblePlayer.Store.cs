namespace Vantor.Play;

// What the player buys in the store.
internal sealed partial class SensiblePlayer
{
    private const string BiscuitTin = "Product11";

    private static readonly string[] CashProducts = ["Product31", "Product32", "Product33", "Product34"];

    private void Shop()
    {
        BuyMissingCopies();
        if (CanPay(BiscuitTin))
            hands.BuyCrate(BiscuitTin);
    }

    /// <summary>Buys income in advance for so many eggs, the most hours for each egg, and invests each pack at once.</summary>
    public void BuyCash(double eggs)
    {
        while (FindCheapestHours(eggs) is { } product)
        {
            eggs -= PriceOf(product);
            hands.BuyCash(product);
            SpendCash(isLeaving: true);
            ClaimGoals();
        }
    }

    /// <summary>Buys what upgrades still lack for so many eggs, the cheapest upgrade first.</summary>
    public void BuyUpgrades(double eggs)
    {
        var rates = game.Logic.content!.exchangeRateCollection!;
        while (
            Currencies
                .GetAllVantorCurrencies()
                .Where(card => card.isUnlocked && !card.isMaxLevel)
                .Select(card =>
                    (
                        Card: card,
                        Lack: new Shortfall(card.GetMissingRequirements(Currencies), CurrencyIds.Eggs, rates, Currencies)
                    )
                )
                .MinBy(one => one.Lack.Price)
                is { Card: { } card, Lack: { } lack }
            && lack.Price <= eggs
        )
        {
            eggs -= lack.Price;
            if (lack.Price > 0)
                game.Services.actionManager.QueueAction(
                    new BuyMissingCurrencyAction(
                        lack.GetAmounts(),
                        UpgradeAction.ACTION_ID,
                        card.upgradeableId,
                        CurrencyIds.Eggs,
                        rates,
                        Currencies,
                        game.Services.timerService
                    )
                );
            hands.Upgrade(card);
        }
    }

    private string? FindCheapestHours(double eggs) =>
        CashProducts
            .Where(id => PriceOf(id) <= eggs)
            .MaxBy(id =>
                game.Services.dataManager.GetData<DynamicCurrencyRewardData>(RewardOf(id)).secondsOfPayout / PriceOf(id)
            );

    private string RewardOf(string productId) => ModelHands.MakeProduct(game, productId).productData.rewardId;

    /// <summary>
    /// Only of a card that a scheme or a goal asks for, or for a goal to spend beer. An upgrade that a goal asks for and that lacks
    /// nothing but beer comes first.
    /// </summary>
    private void BuyMissingCopies()
    {
        var store = game.Resolve<PurchaseCardsManager>();
        store.RefreshPurchasableCards(game.Services.timerService.GetUnixTimeStampInMilliseconds(), forceRefresh: false);
        var needed = Schemes.SelectMany(MissingLevels).ToHashSet();
        var savesForUpgrade = Currencies
            .GetAllVantorCurrencies()
            .Any(card => card.isUnlocked && !card.isMaxLevel && IsAskedFor(card) && !LacksCopies(card));
        foreach (var id in store.purchasableCardIds.ToArray())
        {
            var (card, price) = (Currencies.GetVantorCurrency(id), store.GetPrice(id));
            var isWanted = needed.Contains(id) || IsBeerToBeSpent || (IsAskedFor(card) && !savesForUpgrade);
            if (isWanted && !card.isMaxLevel && LacksCopies(card) && Currencies.HasCurrencyAmount(Beer, price))
                hands.BuyCopy(id);
        }
    }

    private static bool LacksCopies(VantorCurrency card) => !card.Has(card.GetUpgradeRequirement(card.upgradeableId));

    private bool CanPay(string productId) => Currencies.HasCurrencyAmount(CurrencyIds.Eggs, PriceOf(productId));

    private double PriceOf(string productId) =>
        ModelHands.MakeProduct(game, productId).GetCost(game.Services.timerService.GetUnixTimeStampInMilliseconds());
}
