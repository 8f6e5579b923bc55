namespace Vantor.Play;

public static class StorePlays
{
    private const string Eggs = CurrencyIds.Eggs;

    [Play("Beer and cash are bought for eggs; too few eggs lead to the pack that is enough")]
    public static void Store(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(Eggs, 765);
        player.Tap("storeButton");
        player.See("Vesk's Store");
        player.CheckShapes<StoreScreenView>();

        foreach (var (product, price, beer) in new[] { ("Product21", 20, 150), ("Product22", 70, 600), ("Product23", 260, 2500) })
            Assert.Equal(beer, Buy(player, product, price, CurrencyIds.Beer));
        player.Shot("beer-and-cash");

        foreach (
            var (product, price, hours) in new[]
            {
                ("Product31", 10, 1),
                ("Product32", 30, 4),
                ("Product33", 75, 12),
                ("Product34", 300, 72),
            }
        )
        {
            var income = player
                .Season.businesses.Where(scheme => scheme.businessSavedData.isAutomated)
                .Sum(scheme => scheme.payoutCurrencyPerSecond);
            Assert.InRange(Buy(player, product, price, CurrencyIds.Cash) / income / 3600, hours * 0.99, hours * 1.05);
            player.Wait(1.5f);
            if (hours == 1)
                player.CheckShapes<CurrencyRewardDialog>("glow");
            player.Tap("continueButton");
        }

        player.TapProduct("Product23");
        player.CheckShapes<CurrencyProductDetailsDialog>();
        player.Tap("confirmButton");
        player.CheckShapes<BuyCurrencyDialog>();
        player.See("Boot of Eggs"); // 260 are missing, and the hat holds 220
        player.Tap("showMeButton");
        player.WaitForDialogsToGo();
        player.Wait(0.5f);
        player.Shot("eggs");
        player.TapOver(player.Services.screenController.storeScreen!.FindProductView("Product3")!.button!.Object);
        player.See<CurrencyProductDetailsDialog>();
        Assert.Equal(0, player.AmountOf(Eggs));
    }

    private static double Buy(Player player, string product, int price, string currency)
    {
        player.TapProduct(product);
        player.See<CurrencyProductDetailsDialog>();
        var (eggs, before) = (player.AmountOf(Eggs), player.AmountOf(currency));
        player.Tap("confirmButton");
        player.SeeNo<CurrencyProductDetailsDialog>();
        Assert.Equal(eggs - price, player.AmountOf(Eggs));
        return player.AmountOf(currency) - before;
    }
}
