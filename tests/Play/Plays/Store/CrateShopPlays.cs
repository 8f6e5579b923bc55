using Vantor.Server;

namespace Vantor.Play;

public static class CrateShopPlays
{
    private const string Crystals = "Currency4";

    [Play("Each crate is bought for eggs and opens; too few eggs lead to a pack of them")]
    public static void CrateShop(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Eggs, 60 + 220 + 650);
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

        foreach (var (product, price) in new[] { ("Product11", 60), ("Product12", 220), ("Product13", 650) })
            Assert.Equal(price, Buy(player, product, CurrencyIds.Eggs));

        player.TapProduct("Product11");
        player.Tap("purchaseButton");
        player.Tap("showMeButton");
        player.WaitForDialogsToGo();
        player.See("Handful of Eggs");
    }

    [Play("The crystal crate gets dearer with each purchase, and cheap again the next day")]
    public static void CrystalCrate(Player player)
    {
        player.Start(Saves.Season8);
        player.SetAmount(Crystals, 15 + 25 + 20);
        Assert.Equal(15, Buy(player, "Product41", Crystals));
        Assert.Equal(25, Buy(player, "Product41", Crystals));
        player.Wait(0.3f);
        player.Shot("tile");

        player.TapProduct("Product41");
        player.CheckShapes<CrystalCrateProductDetailsDialog>();
        player.Tap("purchaseButton");
        player.Wait(1);
        Assert.Equal(20, player.AmountOf(Crystals));
        player.Escape();
        player.WaitForDialogsToGo();
        player.CloseAndRestart(TimeSpan.FromDays(1));
        Assert.Equal(15, Buy(player, "Product41", Crystals));
    }

    [Play("The fair sells its own two crates")]
    public static void CratesAtFair(Player player)
    {
        player.Start(Saves.InEvent);
        player.SetAmount(CurrencyIds.Eggs, 60);
        player.SetAmount(Crystals, 15);
        player.LookAtProduct("Product42");
        player.Shot("shelf");
        Assert.Equal(60, Buy(player, "Product14", CurrencyIds.Eggs));
        Assert.Equal(15, Buy(player, "Product42", Crystals));
    }

    [Play("The odds that each crate shows agree with 100,000 of the server's rolls, with few cards found and with all")]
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
        var roller = new CrateRoller(services.dataManager, new Random(1), card => services.currencyManager.IsUnlocked(card.id));
        var rarities = services
            .dataManager.GetAllData<VantorCurrencyData>()
            .ToDictionary(card => card.id, card => card.rarityId!);
        var rolled = Enumerable
            .Range(0, 100_000)
            .Select(roll => roller.Roll(crate.gachaSlots[roll % crate.gachaSlots.Length])!.Value.currencyId)
            .ToLookup(rarities.ContainsKey, id => rarities.GetValueOrDefault(id, id));

        var odds = new CrateOdds(crate, services);
        foreach (var list in Enum.GetValues<VantorGachaSortingOption>())
        {
            var results = rolled[list == VantorGachaSortingOption.VantorCurrency].ToArray();
            var rows = odds.GetRows(list);
            Assert.Equal(results.Distinct().Order(), rows.Select(row => row.Id).Order());
            foreach (var (id, shown, _) in rows)
            {
                var percent = 100.0 * results.Count(result => result == id) / results.Length;
                Assert.True(Math.Abs(percent - shown) < 0.6, $"{crate.id} shows {shown:N2}% for {id}, and pays {percent:N2}%.");
            }
        }
    }

    /// <returns>What it cost.</returns>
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
