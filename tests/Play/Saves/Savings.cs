using System.IO;
using System.Text.Json.Nodes;

namespace Vantor.Play;

/// <summary>The pocket money of a long game, which the player saves until it is of most use, and then turns into eggs.</summary>
internal sealed class Savings
{
    private static readonly JsonNode Settings = JsonNode.Parse(
        File.ReadAllText(Path.Combine(Repository.Content, "settings.json"))
    )!;

    private readonly LongGame game;
    private readonly (double Eggs, int Price)[] packs;
    private TimeSpan paidUntil;
    private double money;

    public Savings(LongGame game)
    {
        (this.game, paidUntil) = (game, game.Time);
        money = MoneyOf("atFirst");
        var records = game.Session.Services.dataManager;
        packs =
        [
            .. from product in records.GetAllData<IProductData>().OfType<PremiumProductData>()
            let pack = (CurrencyRewardData)records.GetData<IRewardData>(product.rewardId)
            select (pack.min, (int)Settings["prices"]![product.platformProductIds![0].productId]!),
        ];
    }

    /// <summary>What a day's money buys if it is spent every day.</summary>
    public double EggsOfOneDay => BuyFor(MoneyOf("eachDay")).Eggs;

    /// <returns>The eggs for all that has been saved, in the packs that hold most for the money.</returns>
    public double Spend()
    {
        var days = Math.Floor((game.Time - paidUntil).TotalDays);
        paidUntil += TimeSpan.FromDays(days);
        (var eggs, money) = BuyFor(money + days * MoneyOf("eachDay"));
        return eggs;
    }

    private (double Eggs, double Money) BuyFor(double money)
    {
        var eggs = 0.0;
        while (
            packs.Where(pack => pack.Price <= money).OrderByDescending(pack => pack.Eggs / pack.Price).FirstOrDefault()
                is { Eggs: > 0 } best
        )
            (eggs, money) = (eggs + best.Eggs, money - best.Price);
        return (eggs, money);
    }

    private static int MoneyOf(string name) => (int)Settings["pocketMoney"]![name]!;
}
