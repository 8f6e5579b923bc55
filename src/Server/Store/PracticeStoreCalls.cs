using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>
/// The server's half of the stand-in for an app store: it names the prices, keeps each player's pocket money, and issues receipts.
/// </summary>
internal sealed class PracticeStoreCalls : IServerFeature
{
    /// <summary>An honest game confirms each order before the player can place the next.</summary>
    private const int MostOpenOrders = 20;

    private FeatureRegistry server = null!;
    private Orders orders = null!;
    private Dictionary<string, int> prices = [];
    private PocketMoney pocketMoney = new(0, 0);

    public void Register(FeatureRegistry server)
    {
        (this.server, orders) = (server, new Orders(server.Database));
        if (server.Settings.PracticeStore)
            ReadPrices(server.Content.ReadSettings());
        server.Calls.Add(LocalAppStore.OpenCall, Open);
        server.Calls.Add(LocalAppStore.PurseCall, LookIntoPurse);
        server.Calls.Add(LocalAppStore.BuyCall, Buy);
        server.Calls.Add(LocalAppStore.ConfirmCall, Confirm);
    }

    private void ReadPrices(JsonObject settings)
    {
        if (settings["prices"] is not JsonObject listed)
            return;

        prices = listed.ToDictionary(price => PlatformProductId.SkuOf(price.Key), price => price.Value!.GetValue<int>());
        pocketMoney = settings["pocketMoney"].Deserialize<PocketMoney>(JsonSerializerOptions.Web)!;
        server.Calls.AddToEveryReply((_, player, now) => OpenPurse(player, now)); // whoever plays gets the day's money
    }

    private Purse OpenPurse(Player player, DateTime now)
    {
        var purse = new Purse(player, pocketMoney);
        purse.Fill(now);
        return purse;
    }

    private JsonObject Open(Player player, CallFields fields, DateTime now) =>
        new()
        {
            ["prices"] = new JsonObject(prices.Select(price => KeyValuePair.Create<string, JsonNode?>(price.Key, price.Value))),
            ["unconfirmed"] = new JsonArray([.. orders.FindUnfinished(player).Select(Describe)]),
        };

    private JsonObject LookIntoPurse(Player player, CallFields fields, DateTime now) =>
        new() { ["left"] = OpenPurse(player, now).Left };

    private JsonObject Buy(Player player, CallFields fields, DateTime now)
    {
        var (id, sku) = (CallFields.Read(() => Guid.Parse(fields["orderId"])).ToString(), fields["sku"]);
        if (orders.Find(player, id) is { } repeated)
            return Describe(repeated);

        if (
            !prices.TryGetValue(sku, out var price)
            || player.ContentId is null
            || orders.FindUnfinished(player).Count >= MostOpenOrders
        )
            throw NotSold();

        var records = server.Content.GetRecords(player.ContentId);
        var product = records
            .GetAllData<IProductData>()
            .OfType<BaseProductData>()
            .FirstOrDefault(product =>
                product is { isActive: true, isPremium: true }
                && product.platformProductIds!.Any(listed => listed.platformSku == sku)
            );
        if (product is null || IsSoldOut(player, product, sku))
            throw NotSold();

        if (!OpenPurse(player, now).TryPay(price))
            throw RefusedException.NotFound("The player's pocket money isn't enough");

        // If anything fails from here on, nothing of this call is stored, and the money is still there.
        var goods = Goods.Of(product, records, crate => Roll(player, crate, now));
        var order = new Order(id, sku, WriteReceipt(id, sku), goods.Write());
        Orders.Add(player, order);
        return Describe(order);

        static RefusedException NotSold() => RefusedException.InvalidActions("This can't be bought here now");
    }

    /// <summary>The game stops showing an offer that was bought. A changed one could go on buying it.</summary>
    private bool IsSoldOut(Player player, BaseProductData product, string sku) =>
        product is BaseOfferData { purchaseLimit: > 0, maxActivations: > 0 } offer
        && orders.CountOf(player, sku) >= offer.purchaseLimit * offer.maxActivations;

    private Dictionary<string, double> Roll(Player player, VantorGachaRewardData crate, DateTime now)
    {
        using var game = new SeasonReplay(server, player, new ActionClock { now = now }, new Rounding());
        var roller = new CrateRoller(game.Records, card => game.Currencies.IsUnlocked(card.id));
        var results = server.Roll(random =>
            crate.gachaSlots.Select(slot => roller.Roll(slot, random.Next())).OfType<RewardResult>().ToArray()
        );
        return results.GroupBy(result => result.currencyId, game.MostOf).ToDictionary(same => same.Key, same => same.Sum());
    }

    private static JsonObject Confirm(Player player, CallFields fields, DateTime now)
    {
        Orders.MarkConfirmed(player, fields["orderId"]);
        return [];
    }

    /// <summary>The token makes it a receipt that nobody can guess.</summary>
    private static string WriteReceipt(string orderId, string sku)
    {
        var purchase = new JsonObject
        {
            ["orderId"] = orderId,
            ["productId"] = sku,
            ["purchaseToken"] = RandomNumberGenerator.GetHexString(32),
        };
        var payload = new JsonObject { ["json"] = purchase.ToJsonString() };
        return new JsonObject { ["Store"] = "Practice", ["Payload"] = payload.ToJsonString() }.ToJsonString();
    }

    private static JsonObject Describe(Order order) =>
        new()
        {
            ["orderId"] = order.Id,
            ["sku"] = order.Sku,
            ["receipt"] = order.Receipt,
        };
}
