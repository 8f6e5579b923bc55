using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>What an order delivers through the inbox.</summary>
/// <param name="OfferNumber">For an offer: its id without "Product".</param>
/// <param name="CrateId">For a crate, whose results are the amounts.</param>
internal sealed record Goods(string Name, Dictionary<string, double> Amounts, int? OfferNumber, string? CrateId = null)
{
    /// <param name="roll">Opens a crate, and tells what came out.</param>
    public static Goods Of(
        BaseProductData product,
        IDataManager records,
        Func<VantorGachaRewardData, Dictionary<string, double>> roll
    )
    {
        var reward = records.GetData<IRewardData>(product.rewardId);
        var amounts = reward switch
        {
            CurrencyRewardData pack => new Dictionary<string, double> { [pack.currencyId] = pack.max },
            BundleRewardData bundle => bundle
                .rewards.GroupBy(item => item.rewardId)
                .ToDictionary(same => same.Key, same => same.Sum(item => item.amount)),
            VantorGachaRewardData crate => roll(crate),
            _ => throw RefusedException.NotFound($"{product.id} pays nothing that a message can bring"),
        };
        return new(
            product.dataName,
            amounts,
            product is BaseOfferData ? int.Parse(product.id["Product".Length..], CultureInfo.InvariantCulture) : null,
            (reward as VantorGachaRewardData)?.id
        );
    }

    public static Goods Read(string json) => JsonSerializer.Deserialize<Goods>(json)!;

    public string Write() => JsonSerializer.Serialize(this);

    public void SendTo(Player player) =>
        player.Inbox.Send(MessageQueueType.purchase, $"Your order is here: {Name}.", Amounts, Describe());

    private JsonObject? Describe() =>
        OfferNumber is { } number ? new() { ["rewardType"] = "offer", ["productDataId"] = number }
        : CrateId is { } crate ? new() { ["rewardType"] = "gacha", ["rewardId"] = crate }
        : null;
}
