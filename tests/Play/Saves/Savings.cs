using System.Text.Json.Nodes;

namespace Vantor.Play;

/// <summary>The pocket money of a long game, which the player saves until it is of most use, and then turns into eggs.</summary>
internal sealed class Savings(LongGame game)
{
    /// <summary>What a day's play brings, and some more.</summary>
    private const int EggsOfOneDay = 50;

    private static readonly JsonNode Settings = JsonNode.Parse(
        File.ReadAllText(Path.Combine(Repository.Content, "settings.json"))
    )!;

    private TimeSpan paidUntil = game.Time;
    private double money = Amount("pocketMoney", "atFirst");

    /// <returns>The eggs for all that has been saved, with those of a day's play.</returns>
    public double Spend()
    {
        var days = Math.Floor((game.Time - paidUntil).TotalDays);
        paidUntil += TimeSpan.FromDays(days);
        money += days * Amount("pocketMoney", "eachDay");
        return EggsOfOneDay + BuyEggs(game.Session.Services.dataManager, ref money);
    }

    /// <summary>What a day's money buys for a player who doesn't save.</summary>
    public static double CountEggsForOneDaysMoney(IDataManager records)
    {
        var money = Amount("pocketMoney", "eachDay");
        return BuyEggs(records, ref money);
    }

    /// <summary>Buys the packs that hold most for the money, as long as it lasts.</summary>
    private static double BuyEggs(IDataManager records, ref double money)
    {
        var packs = (
            from product in records.GetAllData<IProductData>().OfType<PremiumProductData>()
            let pack = (CurrencyRewardData)records.GetData<IRewardData>(product.rewardId)
            let price = Amount("prices", product.platformProductIds![0].productId)
            orderby pack.min / price descending
            select (Eggs: pack.min, Price: price)
        ).ToArray();
        var eggs = 0.0;
        foreach (var (each, price) in packs)
        {
            var count = Math.Floor(money / price);
            (eggs, money) = (eggs + count * each, money - count * price);
        }

        return eggs;
    }

    private static double Amount(string group, string name) => (double)Settings[group]![name]!;
}
