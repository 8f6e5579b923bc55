using System.Text.Json;
using Tessaro.Core;

namespace Vantor.Play;

public static class StorePlays
{
    private const string Eggs = CurrencyIds.Eggs;

    [Play("Beer and cash are bought for eggs; too few eggs lead to the pack that is enough")]
    public static void Store(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(Eggs, 690);
        player.Tap("storeButton");
        player.See("Vesk's Store");
        player.CheckShapes<StoreScreenView>();
        player.Tap("homeButton");
        player.Tap("addBeer");
        player.Wait(1);
        player.Shot("plus");

        foreach (var (product, price, beer) in new[] { ("Product21", 20, 150), ("Product22", 70, 600), ("Product23", 115, 1000) })
            Assert.Equal(beer, Buy(player, product, price, CurrencyIds.Beer));
        player.Shot("beer-and-cash");

        foreach (
            var (product, price, minutes) in new[]
            {
                ("Product31", 10, 10),
                ("Product32", 40, 60),
                ("Product33", 120, 240),
                ("Product34", 300, 720),
                ("Product31", 15, 10), // dearer for the rest of the day
            }
        )
        {
            var income = AutomatedIncome.PerSecond(player.Season.businesses);
            Assert.InRange(Buy(player, product, price, CurrencyIds.Cash) / income / 60, minutes * 0.99, minutes * 1.05);
            player.Wait(1.5f);
            if (price == 10)
                player.CheckShapes<CurrencyRewardDialog>("glow");
            player.Tap("continueButton");
        }

        player.TapProduct("Product34");
        player.CheckShapes<CurrencyProductDetailsDialog>();
        player.Escape();
        player.WaitForDialogsToGo();

        player.TapProduct("Product23");
        player.CheckShapes<CurrencyProductDetailsDialog>();
        player.Tap("confirmButton");
        player.CheckShapes<BuyCurrencyDialog>();
        player.See("Boot of Eggs"); // 115 are missing, and the hat holds 75
        player.Tap("showMeButton");
        player.WaitForDialogsToGo();
        player.Wait(0.5f);
        player.Shot("eggs");
        player.TapOver(player.Services.screenController.storeScreen!.FindProductView("Product3")!.button!.Object);
        player.See<CurrencyProductDetailsDialog>();
        Assert.Equal(0, player.AmountOf(Eggs));
    }

    [Play("With a part of an egg too few, no tile of beer or cash sells anything")]
    public static void StoreTooDear(Player player)
    {
        player.Start(Saves.Season3);
        foreach (var id in new[] { "Product21", "Product22", "Product23", "Product31", "Product32", "Product33", "Product34" })
        {
            var eggs = player.Services.purchaseManager.GetProduct(id)!.GetCost(0) - 0.4;
            player.SetAmount(Eggs, eggs);
            player.TapProduct(id);
            player.Tap("confirmButton");
            player.See<BuyCurrencyDialog>();
            player.Tap("xButton");
            player.Tap("closeButton");
            Assert.Equal(eggs, player.AmountOf(Eggs));
        }

        // A scroll that is refused, since another one runs, reports its end all the same.
        player.Services.screenController.GoToProduct("Product11");
        player.LookAtProduct("Product1");
    }

    [Play("What an upgrade lacks is bought for eggs: with too few, with just enough, and when it is next to nothing")]
    public static void StoreShortfall(Player player)
    {
        player.Start(Saves.Season8);
        var card = player.Card(CardIds.Countess);
        var level = card.currentLevel;
        LackForUpgrade(player, card, copies: 1, beer: 21, eggs: 0);
        player.CheckShapes<NotEnoughCurrencyDialog>();
        player.See("x21");
        player.See("Buy and upgrade"); // which takes beer, too: the window names both prices
        player.Tap("buyAllButton");
        player.Tap("showMeButton");
        player.See<StoreScreenView>();
        player.WaitForDialogsToGo();

        var price = new Shortfall(
            card.GetMissingRequirements(player.Services.currencyManager),
            Eggs,
            player.Game.Logic.content!.exchangeRateCollection!,
            player.Services.currencyManager
        ).Price;
        LackForUpgrade(player, card, copies: 1, beer: 21, eggs: price);
        BuyAll(player, card, level + 1);
        Assert.InRange(player.AmountOf(Eggs), 0, 0.5);

        LackForUpgrade(player, card, copies: 0, beer: 21, eggs: 10);
        BuyAll(player, card, level + 2);
        Assert.Equal(10 - 3, player.AmountOf(Eggs)); // as the price says

        LackForUpgrade(player, card, copies: 0, beer: 1, eggs: 1);
        player.See("x8"); // an egg's worth
        player.Wait(0.3f);
        player.Shot("one-thing");
        BuyAll(player, card, level + 3);
        Assert.Equal((0, 7), (player.AmountOf(Eggs), player.AmountOf(CurrencyIds.Beer)));
    }

    [Play("Who has made up for a shortfall can spend all eggs that the bar shows")]
    public static void EggsAfterShortfall(Player player)
    {
        player.Start(Saves.Season8);
        var card = player.Card(CardIds.Countess);
        LackForUpgrade(player, card, copies: 0, beer: 21, eggs: 22.85); // an older version has left such parts
        BuyAll(player, card, card.currentLevel + 1);
        player.CloseGreetings();
        player.See("20"); // the button said 3
        player.TapProduct("Product21");
        player.Tap("confirmButton");
        player.Wait(1);
        Assert.Equal((0, false), (player.AmountOf(Eggs), player.Sees<BuyCurrencyDialog>()));
    }

    [Play("What the upgrade of a scheme's card lacks is bought on its tile, too, and the upgrade is left to the player")]
    public static void StoreShortfallOfScheme(Player player)
    {
        player.Start(Saves.Season8);
        var card = player.Card(CardIds.BottleReturns);
        var level = card.currentLevel;
        player.SetAmount(card.upgradeableId, card.GetUpgradeRequirement(card.upgradeableId) - 1);
        player.SetAmount(CurrencyIds.Beer, card.GetUpgradeRequirement(CurrencyIds.Beer));
        player.SetAmount(Eggs, 1000);
        player.Tap("schemeCardsButton");
        player.Wait(0.5f);
        Assert.True(player.TapCard(card));
        player.Wait(0.5f);
        var place = player.PlaceOf(player.Find("buyAllButton"));
        player.ClickAt(place.X, place.Y, times: 8, pause: 0.12f);

        player.See<SchemeCardUpgradeDialog>();
        player.Shot("question");
        Assert.Equal((level, true), (card.currentLevel, card.CanUpgrade()));
    }

    [Play("In a new season cash is behind its shutter; a crate is charged only if the server fills it")]
    public static void StoreLimits(Player player)
    {
        player.ExpectError("Bad DiceBag Request");
        player.Load(Saves.Season8);
        player.Server.Refuse("getDiceBag");
        player.Launch();
        player.WaitForGame();
        var price = player.Services.purchaseManager.GetProduct("Product11")!.GetCost(0);
        player.SetAmount(Eggs, price + 10);
        player.TapProduct("Product31");
        player.See("Put a scheme on autopilot first. Cash likes company.");
        player.Shot("shutter");
        Assert.False(player.Sees<CurrencyProductDetailsDialog>());

        Assert.Null(BuyCrate(player));
        Assert.Equal(price + 10, player.AmountOf(Eggs));

        player.Server.Recover();
        Assert.NotEmpty(BuyCrate(player)!);
        Assert.Equal(10, player.AmountOf(Eggs));
        Assert.Null(BuyCrate(player));
    }

    [Play("The shutter before the cash opens as soon as a scheme beside the store is on autopilot")]
    public static void StoreShutterBesideSchemes(Player player)
    {
        player.Start(Saves.Season8);
        player.Resize((int)Player.WideWindow.X, (int)Player.WideWindow.Y);
        player.SetAmount(CurrencyIds.Cash, 1e9);
        player.LookAtProduct("Product31");
        player.See("Put a scheme on autopilot first");
        player.TapOn(player.Season.businesses[1], "button");
        player.Tap("automateBubble");
        player.Tap("automateButton");
        player.SeeNo("Put a scheme on autopilot first");
        player.See<StoreScreenView>();
    }

    [Play("In the second season the crystal crate is only announced")]
    public static void StoreComingSoon(Player player)
    {
        player.Start(Saves.BeforeFire);
        player.BurnSeason();
        player.CloseAndRestart();
        Assert.IsType<ComingSoonProductHalfWidthView>(player.LookAtProduct("Product41"));
        player.See("Finish season 2 first");
        player.Wait(3);
        player.Shot("soon");
    }

    [Play("What the content could sell, too: a bundle on a plain tile, and a reward that the server works out")]
    public static void StoreOtherRewards(Player player)
    {
        player.Start(Saves.Season3);
        var (services, beer) = (player.Services, player.AmountOf(CurrencyIds.Beer));
        var product = services.purchaseManager.GetProduct("Product21")!;
        ((BaseProductData)product.productData).rewardId = "Reward702";
        player.TapProduct("Product21");
        player.See("Character Bundle");
        player.See("Wrenches");
        player.CheckShapes<CurrencyProductDetailsDialog>();

        player.SetAmount(Eggs, 30);
        RewardResult[] told = [];
        var purchase = new PurchaseNonPremiumProductAction(
            product,
            services.currencyManager,
            services.rewardManager,
            services.dataManager,
            services.userData,
            results => told = results,
            services.timerService,
            null
        );
        var made = new RewardResult("Currency2", 7, slotRef: 3, isDynamic: true, allowAsRandomReward: true, secondsOfPayout: 60);
        var answer = JsonElement.Parse($$"""{ "rewards": [{{RecordJson.Write(made)}}], "isGacha": false }""");
        purchase.HandleRemoteResponse(answer);
        purchase.HandleRemoteResponse(answer); // too dear by now
        Assert.Equal([made], told);
        Assert.Equal((10, beer + 7), (player.AmountOf(Eggs), player.AmountOf(CurrencyIds.Beer)));
        player.SetAmount(Eggs, 30); // the server has heard of none of this
        player.SetAmount(CurrencyIds.Beer, beer);
    }

    [Play("At the fair the store shows the crystals, sells beer and crates, and stops selling eggs just before the end")]
    public static void StoreAtFair(Player player)
    {
        player.Start(Saves.InEvent);
        player.SetAmount(Eggs, 80);
        player.SetAmount(CurrencyIds.Crystals, 64);
        player.Tap("storeButton");
        player.See("Prizes");
        player.See("64");
        player.CheckShapes<StoreScreenView>();
        Assert.Equal(150, Buy(player, "Product21", 20, CurrencyIds.Beer));
        Assert.NotEmpty(BuyCrate(player, "Product14")!);

        player.Server.Fail("getEvents"); // until the list comes, nobody knows when the fair ends
        player.CloseAndRestart();
        player.CloseGreetings();
        player.Tap("storeButton");
        var tile = player.LookAtProduct("Product1");
        var eggs = tile.button!;
        player.Wait(2);
        Assert.True(eggs.isEnabled);

        player.Server.Recover();
        player.LetPass(TimeSpan.FromSeconds(31));
        player.LetPass(TimeSpan.FromSeconds(player.Services.eventManager.GetSecondsRemainingInActiveEvent() - 40));
        Assert.True(eggs.isEnabled);
        player.LetPass(TimeSpan.FromSeconds(15));
        Assert.False(eggs.isEnabled);
        player.See(player.Services.purchaseManager.GetProductCost(tile.productData));
        player.Shot("closing");
        player.TapOver(eggs.Object);
        player.See("Closing time");
    }

    /// <returns>Null if the purchase fails.</returns>
    private static RewardResult[]? BuyCrate(Player player, string productId = "Product11")
    {
        var (store, answers) = (player.Services.purchaseManager, new List<RewardResult[]?>());
        store.PurchaseProduct(store.GetProductData(productId, activeOnly: true)!, null, _ => answers.Add(null), answers.Add);
        player.WaitUntil(() => answers.Count > 0, "end of the purchase");
        return Assert.Single(answers);
    }

    private static void LackForUpgrade(Player player, VantorCurrency card, int copies, int beer, double eggs)
    {
        player.SetAmount(card.upgradeableId, card.GetUpgradeRequirement(card.upgradeableId) - copies);
        player.SetAmount(CurrencyIds.Beer, card.GetUpgradeRequirement(CurrencyIds.Beer) - beer);
        player.SetAmount(Eggs, eggs);
        if (!player.Sees<CardDetailsDialog>())
            player.Services.ShowCardDetails(card);
        player.Wait(0.6f); // a quicker click was on its way before the card came up
        player.Tap("upgradeButton");
    }

    private static void BuyAll(Player player, VantorCurrency card, int level)
    {
        player.Tap("buyAllButton");
        player.WaitUntil(() => card.currentLevel == level, "upgrade");
        player.Wait(2.5f);
        player.TapFirstOf("continueButton"); // what its power has reached
        player.Wait(0.5f);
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
