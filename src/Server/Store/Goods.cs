using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>What an order delivers through the inbox.</summary>
/// <param name="OfferNumber">For an offer: its id without "Product".</param>
internal sealed record Goods(string Name, Dictionary<string, long> Amounts, int? OfferNumber)
{
    public static Goods Of(BaseProductData product, IDataManager records)
    {
        var amounts = records.GetData<IRewardData>(product.rewardId) switch
        {
            CurrencyRewardData pack => new Dictionary<string, long> { [pack.currencyId] = (long)pack.max },
            BundleRewardData bundle => bundle
                .rewards.GroupBy(item => item.rewardId)
                .ToDictionary(same => same.Key, same => (long)same.Sum(item => item.amount)),
            _ => throw RefusedException.NotFound($"{product.id} pays nothing that a message can bring"),
        };
        return new(
            product.dataName,
            amounts,
            product is BaseOfferData ? int.Parse(product.id["Product".Length..], CultureInfo.InvariantCulture) : null
        );
    }

    public static Goods Read(string json) => JsonSerializer.Deserialize<Goods>(json)!;

    public string Write() => JsonSerializer.Serialize(this);

    public void SendTo(Player player) =>
        player.Inbox.Send(
            "purchase",
            $"Your order is here: {Name}.",
            Amounts,
            OfferNumber is { } number ? new JsonObject { ["rewardType"] = "offer", ["productDataId"] = number } : null
        );
}
