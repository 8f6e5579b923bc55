using System.Reflection;
using Tessaro.Engine;
using Vantor.Server;

namespace Vantor.Play;

public static class CrateShopPlays
{
    [Play("Each crate is bought for eggs and opens; too few eggs lead to a pack of them")]
    public static void CrateShop(Player player)
    {
        player.Start(Saves.Season3);
        string[] crates = ["Product11", "Product12", "Product13"];
        player.SetAmount(CurrencyIds.Eggs, crates.Sum(crate => PriceOf(player, crate)));
        player.LookAtProduct("Product12");
        player.Shot("shelf");
        player.TapProduct("Product13");
        player.See("Night Mayor");
        player.CheckShapes<GachaProductDetailsDialog>();
        player.Tap("gachaInfoButton");
        player.See("100.00%");
        player.CheckShapes<GachaProductOddsDialog>();
        player.Escape();
        player.SeeNo<GachaProductOddsDialog>();
        player.Wait(0.3f);
        player.Escape();

        foreach (var crate in crates)
            Assert.Equal(PriceOf(player, crate), Buy(player, crate, CurrencyIds.Eggs));

        player.TapProduct("Product11");
        player.Tap("purchaseButton");
        player.Tap("showMeButton");
        player.WaitForDialogsToGo();
        player.See("Handful of Eggs");
    }

    [Play("The crystal crate gets dearer with each purchase, and cheap again the next day, even while its dialog is open")]
    public static void CrystalCrate(Player player)
    {
        player.Start(Saves.Season8);
        var prices = player.Services.dataManager.GetData<IncrementingProductData>("Product41").costs;
        player.SetAmount(CurrencyIds.Crystals, 234_567.8);
        player.LookAtProduct("Product41");
        player.See("234.6 K"); // in full it wouldn't fit the tile

        player.SetAmount(CurrencyIds.Crystals, prices[0] + prices[1] + prices[1]); // enough for the first price, not for the third
        Assert.Equal(prices[0], Buy(player, "Product41", CurrencyIds.Crystals));
        Assert.Equal(prices[1], Buy(player, "Product41", CurrencyIds.Crystals));
        player.Wait(0.3f);
        player.Shot("tile");

        player.TapProduct("Product41");
        player.CheckShapes<CrystalCrateProductDetailsDialog>();
        player.Tap("purchaseButton");
        player.Wait(1);
        Assert.Equal(prices[1], player.AmountOf(CurrencyIds.Crystals));
        player.Tap("closeButton"); // Escape would only end the hint that says what is missing
        player.WaitForDialogsToGo();

        player.CloseAndRestart(TimeSpan.FromSeconds(5));
        player.TapProduct("Product41");
        player.See($"{prices[2]}");
        player.Wait(0.3f);
        player.Minimise(TimeSpan.FromDays(1));
        player.Wait(3);
        player.Shot("next-day");
        player.Tap("purchaseButton");
        player.OpenCrate();
        Assert.Equal(prices[1] - prices[0], player.AmountOf(CurrencyIds.Crystals));
    }

    [Play("A card that content names among a crate's currencies has no amount there, and the crate is sold all the same")]
    public static void CardAmongCurrencies(Player player)
    {
        player.Start(Saves.Season3);
        var suitcase = (VantorGachaRewardData)player.Services.dataManager.GetData<IRewardData>("Reward712");
        suitcase.highlightedCurrencies[0] = CardIds.Speaker;
        player.SetAmount(CurrencyIds.Eggs, PriceOf(player, "Product12"));
        Buy(player, "Product12", CurrencyIds.Eggs);
    }

    [Play("The fair sells its own two crates")]
    public static void CratesAtFair(Player player)
    {
        player.Start(Saves.InEvent);
        var (eggs, crystals) = (PriceOf(player, "Product14"), PriceOf(player, "Product42"));
        player.SetAmount(CurrencyIds.Eggs, eggs);
        player.SetAmount(CurrencyIds.Crystals, crystals);
        player.LookAtProduct("Product42");
        player.Shot("shelf");
        foreach (var product in new[] { "Product14", "Product42" })
        {
            player.TapProduct(product);
            player.Wait(0.5f);
            player.Shot(product);
            player.Escape();
        }

        Assert.Equal(eggs, Buy(player, "Product14", CurrencyIds.Eggs));
        Assert.Equal(crystals, Buy(player, "Product42", CurrencyIds.Crystals));
    }

    [Play("An event can bring all of its own art for the crystal crate")]
    public static void ArtOfCrystalCrate(Player player)
    {
        player.Start(Saves.InEvent);
        player.LookAtProduct("Product42");
        var (tile, views) = (player.See<CrystalCrateProductView>(), player.Services.viewDataManager);
        var art = GiveEventArt(views.OfProduct("Product42")!, views);
        tile.SetContextArt();
        CheckArt(art, tile.Object);

        art = GiveEventArt(views.Get<CrystalCrateProductDetailsDialogData>(), views);
        player.TapProduct("Product42");
        CheckArt(art, player.See<CrystalCrateProductDetailsDialog>().Object);
    }

    [Play("A crate that the server doesn't fill costs nothing and can be bought later; one that comes late is bought once")]
    public static void CrateWithoutResults(Player player)
    {
        player.ExpectError("Bad DiceBag");
        player.Start(Saves.Season3);
        var price = PriceOf(player, "Product11");
        player.SetAmount(CurrencyIds.Eggs, 2 * price);
        player.Server.Reply("gacha/getDiceBag", "{}");
        player.CloseAndRestart(TimeSpan.FromSeconds(5));
        player.TapProduct("Product11");
        player.Tap("purchaseButton");
        player.See<SimpleMessageDialog>();
        player.Wait(0.5f);
        player.Shot("failed");
        player.Escape();
        Assert.Equal(2 * price, player.AmountOf(CurrencyIds.Eggs));

        player.Server.Recover();
        player.Server.Delay("gacha/getDiceBag", 3);
        var button = player.Find("purchaseButton");
        player.Tap("purchaseButton");
        player.TapOver(button);
        player.Wait(1);
        player.Escape();
        player.Wait(0.5f);
        player.Shot("waiting");
        Assert.True(player.Sees<GachaProductDetailsDialog>());
        player.OpenCrate();
        player.SeeCardsThrough();
        player.WaitForDialogsToGo();
        Assert.Equal(price, player.AmountOf(CurrencyIds.Eggs));
    }

    [Play("A game that is killed over a purchase has the cards or the eggs, never both or neither")]
    public static void CrateInterrupted(Player player)
    {
        foreach (var seconds in new[] { 0, 1.5f })
        {
            player.Start(Saves.Season3);
            var price = PriceOf(player, "Product11");
            player.SetAmount(CurrencyIds.Eggs, price);
            player.SaveNow();
            var copies = player.CopiesOfAllCards();
            player.TapProduct("Product11");
            player.Tap("purchaseButton");
            player.Wait(seconds);
            player.KillAndRestart(TimeSpan.FromSeconds(5));
            Assert.Equal(player.CopiesOfAllCards() > copies ? 0 : price, player.AmountOf(CurrencyIds.Eggs));
        }
    }

    [Play("The fair ends under a crate's odds, or while a crate waits for its results, and no eggs are lost")]
    public static void FairEndsOverCrate(Player player)
    {
        foreach (var isBuying in new[] { false, true })
        {
            player.Start(Saves.InEvent);
            player.MinimiseUntil(player.FairRound().End.AddSeconds(-40));
            var price = PriceOf(player, "Product14");
            player.SetAmount(CurrencyIds.Eggs, price);
            if (isBuying)
            {
                player.ExpectError("Bad DiceBag");
                player.Server.Reply("gacha/getDiceBag", "{}");
                player.CloseAndRestart(TimeSpan.FromSeconds(1));
            }

            player.MinimiseUntil(player.FairRound().End.AddSeconds(-8));
            player.TapProduct("Product14");
            player.Server.Recover();
            if (isBuying)
                player.Server.Delay("gacha/getDiceBag", 8, times: 1);
            player.Tap(isBuying ? "purchaseButton" : "gachaInfoButton");
            player.Wait(12);
            player.Shot("ended");
            player.EscapeToAlley();
            player.SeeNo<GachaProductDetailsDialog>();
            Assert.Equal(price, player.AmountOf(CurrencyIds.Eggs));
        }
    }

    [Play("A crate's overview shows its slots and charges its price; at a price that the store doesn't ask, it sells nothing")]
    public static void CrateOverview(Player player)
    {
        player.Start(Saves.Season3);
        var price = (int)PriceOf(player, "Product12");
        player.SetAmount(CurrencyIds.Eggs, price + 10);
        ShowOverview(1);
        Assert.False(player.Find("GachaOverviewPromptDialog/buyButton").Get<TzoButton>()!.isEnabled);
        player.Tap("closeButton");
        player.WaitForDialogsToGo();

        ShowOverview(price);
        player.See("100-150");
        player.CheckShapes<GachaOverviewPromptDialog>();
        var copies = player.CopiesOfAllCards();
        player.Tap("GachaOverviewPromptDialog/buyButton");
        player.OpenCrate();
        player.SeeCardsThrough();
        Assert.Equal(10, player.AmountOf(CurrencyIds.Eggs));
        Assert.True(player.CopiesOfAllCards() > copies);

        player.SetPocketMoney(1000);
        ShowOverview(price);
        player.Tap("GachaOverviewPromptDialog/buyButton");
        player.Tap("showMeButton");
        player.WaitForDialogsToGo();
        player.See("Hat of Eggs");

        void ShowOverview(int asked)
        {
            var suitcase = (VantorGachaRewardData)player.Services.dataManager.GetData<IRewardData>("Reward712");
            player.Services.screenController.ShowGachaOverviewDialog(
                new(suitcase.id, suitcase.dataName, suitcase.gachaSlots, false, [], [], CurrencyIds.Eggs, asked)
            );
            player.Wait(0.5f);
        }
    }

    [Play("The plain dialog sells a crate, and gives the free one only when its time has come")]
    public static void PlainCrateDialog(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Eggs, PriceOf(player, "Product12"));
        Show("Product12");
        player.CheckShapes<GachaCrateProductDetailsDialog>();
        player.Tap("gachaButton");
        player.See<GachaProductOddsDialog>();
        player.Tap("closeButton");
        Redeem();
        Assert.Equal(0, player.AmountOf(CurrencyIds.Eggs));

        Show("Product15");
        Assert.False(player.Find("redeemButton").Get<TzoButton>()!.isEnabled);
        player.Tap("closeButton");
        player.LetPass(TimeSpan.FromHours(4));
        Show("Product15");
        player.See("FREE");
        player.Shot("free");
        Redeem();

        void Show(string productId)
        {
            var (services, product) = (player.Services, player.Services.dataManager.GetData<IProductData>(productId));
            player.WaitForDialogsToGo();
            services.OpenWindow<GachaCrateProductDetailsDialog>(dialog => dialog.Init(product, services));
            player.Wait(0.5f);
        }

        void Redeem()
        {
            player.Tap("redeemButton");
            player.OpenCrate();
            player.SeeCardsThrough();
        }
    }

    [Play("A crate for pocket money comes by the inbox, opens there, and pays what it shows")]
    public static void CrateForMoney(Player player)
    {
        player.Start(Saves.Season3);
        var services = player.Services;
        foreach (var records in new[] { services.dataManager, player.Server.Game.Features.Content.GetRecords("VantorContent1") })
            ((PremiumProductData)records.GetData<IProductData>("Product1")).rewardId = "Reward712";
        var (beer, copies) = (player.AmountOf(CurrencyIds.Beer), player.CopiesOfAllCards());

        services.OpenWindow<GachaProductDetailsDialog>(dialog =>
            dialog.Init(services.dataManager.GetData<IProductData>("Product1"), services)
        );
        player.See("10");
        player.Wait(0.5f);
        player.Shot("dialog");
        player.Tap("purchaseButton");
        player.PayOnSheet();
        player.See("Borrowed Suitcase");
        player.Tap("closeButton");
        player.OpenCrate();
        player.SeeCardsThrough();

        player.CloseAndRestart();
        Assert.InRange(player.AmountOf(CurrencyIds.Beer) - beer, 100, 150);
        Assert.True(player.CopiesOfAllCards() > copies);
        Assert.Equal(1, player.Server.CountOf(PurchaseManager.VERIFY_PURCHASE_SERVICE_CALL));
    }

    [Play("The free crate's odds promise as much beer as its tile, with the bonus of the beer power")]
    public static void AmountsInOdds(Player player)
    {
        player.Start(Saves.Season8);
        var crate = (VantorGachaRewardData)player.Services.dataManager.GetData<IRewardData>("Reward731");
        var beer = new CrateOdds(crate, player.Services)
            .CalculateAndSortOdds(VantorGachaSortingOption.Currency)
            .Single(row => row.Id == CurrencyIds.Beer);
        Assert.True(beer.Max > 100);
        Assert.Equal(new CrateContents(crate, player.Services).GetMaxCurrencyValues()[beer.Id], beer.Max);
    }

    [Play(
        "What always comes is certain in the odds, also if some of those cards can't be found yet; an empty list keeps its heading"
    )]
    public static void CertainOdds(Player player)
    {
        player.Start(Saves.Season3);
        GachaItem lockedScheme = new("Reward813", 1, false),
            sameRarity = new("Reward814", 1, true),
            common = new("Reward800", 1, true);
        var crate = new VantorGachaRewardData("", "", [new([lockedScheme, sameRarity]), new([common])], false, [], []);
        var odds = new CrateOdds(crate, player.Services).CalculateAndSortOdds(VantorGachaSortingOption.VantorCurrency);
        Assert.Equal([("Rarity1", 100), ("Rarity5", 100)], odds.Select(row => (row.Id, row.Percent)));
        GachaItem allowedScheme = new("Reward813", 1, true);
        Assert.NotNull(new CrateRoller(player.Services.dataManager, _ => false).Roll(new([allowedScheme]), dice: 1));

        GachaProductOddsDialog.Show(crate, new Lifetime(), player.Services);
        player.See("Also inside");
        player.CheckShapes<GachaProductOddsDialog>();
    }

    [Play("The odds that each crate shows agree with 100,000 of the server's rolls, and cards of one kind come equally often")]
    public static void CrateOddsAreTrue(Player player)
    {
        string[] alley = ["Reward711", "Reward712", "Reward713", "Reward714"];
        foreach (
            var (save, crates) in new[]
            {
                (Saves.Season3, alley),
                (Saves.Season8, alley),
                (Saves.InEvent, ["Reward741", "Reward742"]),
            }
        )
        {
            player.Start(save);
            foreach (var crate in crates)
                CompareOdds(player.Services, (VantorGachaRewardData)player.Services.dataManager.GetData<IRewardData>(crate));
        }
    }

    private static void CompareOdds(ScreenServices services, VantorGachaRewardData crate)
    {
        var roller = new CrateRoller(services.dataManager, card => services.currencyManager.IsUnlocked(card.id));
        var random = new Random(1);
        var rarities = services
            .dataManager.GetAllData<VantorCurrencyData>()
            .ToDictionary(card => card.id, card => card.rarityId!);
        var rolled = Enumerable
            .Range(0, 100_000)
            .Select(roll => roller.Roll(crate.gachaSlots[roll % crate.gachaSlots.Length], random.Next())!.Value.currencyId)
            .ToLookup(rarities.ContainsKey, id => rarities.GetValueOrDefault(id, id));

        foreach (var item in crate.gachaSlots.SelectMany(slot => slot.gachaItems))
            CheckCardsOf(item, services, roller, random);

        var odds = new CrateOdds(crate, services);
        foreach (var list in Enum.GetValues<VantorGachaSortingOption>())
        {
            var results = rolled[list == VantorGachaSortingOption.VantorCurrency].ToArray();
            var rows = odds.CalculateAndSortOdds(list);
            Assert.Equal(results.Distinct().Order(), rows.Select(row => row.Id).Order());
            foreach (var (id, shown, _) in rows)
            {
                var percent = 100.0 * results.Count(result => result == id) / results.Length;
                Assert.True(Math.Abs(percent - shown) < 0.6, $"{crate.id} shows {shown:N2}% for {id}, and pays {percent:N2}%.");
            }
        }
    }

    /// <summary>An item that names many cards pays each of them equally often.</summary>
    private static void CheckCardsOf(GachaItem item, ScreenServices services, CrateRoller roller, Random random)
    {
        const int RollsForEach = 1000;
        if (services.dataManager.GetData<IRewardData>(item.rewardId) is not TypeRarityCurrencyRewardData reward)
            return;

        var cards = services
            .dataManager.GetAllData<VantorCurrencyData>()
            .Where(card => card.isActive && item.CanPay(reward, card, found => services.currencyManager.IsUnlocked(found.id)))
            .Select(card => card.id)
            .ToArray();
        var rolled = Enumerable
            .Range(0, cards.Length * RollsForEach)
            .CountBy(_ => roller.Roll(new GachaSlot([item]), random.Next())!.Value.currencyId)
            .ToDictionary();
        foreach (var card in cards)
        {
            var times = rolled.GetValueOrDefault(card);
            var isFair = Math.Abs(times - RollsForEach) < 0.2 * RollsForEach;
            Assert.True(isFair, $"{item.rewardId} pays {card} {times} times, where {RollsForEach} would be its share.");
        }
    }

    /// <summary>Gives the event a colour or picture of its own wherever the data has a place for one.</summary>
    private static Dictionary<string, object> GiveEventArt(IViewData data, ViewDataManager views)
    {
        const BindingFlags Hidden = BindingFlags.Instance | BindingFlags.NonPublic;
        var icon = typeof(ProductViewData).GetField("_productIcon", Hidden)!;
        var icons = views.GetAll<ProductViewData>(_ => true).Select(icon.GetValue).OfType<AssetReferenceSprite>();
        var pictures = new Queue<AssetReferenceSprite>(icons.DistinctBy(one => one.path));
        var art = new Dictionary<string, object>();
        foreach (var value in data.GetType().GetProperties().Where(value => value.Name.Contains("Event")))
        {
            if (value.PropertyType == typeof(Colour?))
            {
                art[value.Name] = new Colour(1, art.Count / 20f, 0.5f, 1);
                value.SetValue(data, art[value.Name]);
                continue;
            }

            var picture = pictures.Dequeue();
            art[value.Name] = picture.asset!;
            data.GetType().GetField($"_{char.ToLowerInvariant(value.Name[0])}{value.Name[1..]}", Hidden)!.SetValue(data, picture);
        }

        return art;
    }

    private static void CheckArt(Dictionary<string, object> art, SceneObject view)
    {
        var shown = view.GetBelow<Graphic>()
            .SelectMany(one => new object?[] { one.Colour, (one as Sprite)?.Picture })
            .ToHashSet();
        Assert.Empty(art.Where(value => !shown.Contains(value.Value)).Select(value => value.Key));
    }

    /// <returns>What it cost.</returns>
    private static double PriceOf(Player player, string productId) =>
        ModelHands.MakeProduct(player.Game, productId).GetCost(player.Services.timerService.GetUnixTimeStampInMilliseconds());

    private static double Buy(Player player, string productId, string currencyId)
    {
        var before = player.AmountOf(currencyId);
        player.TapProduct(productId);
        player.Tap("purchaseButton");
        player.OpenCrate();
        player.SeeCardsThrough();
        return before - player.AmountOf(currencyId);
    }
}
