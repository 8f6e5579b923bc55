using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Accepts receipts and delivers their goods. Both calls may be repeated: an order is delivered once.</summary>
internal sealed class PurchaseCalls : IServerFeature
{
    private Orders orders = null!;

    public void Register(FeatureRegistry server)
    {
        server.AddTables(Orders.Table);
        orders = new Orders(server.Database);
        server.Calls.Add(PurchaseManager.VERIFY_PURCHASE_SERVICE_CALL, Verify);
        server.Calls.Add(PurchaseManager.CLAIM_PURCHASE_SERVICE_CALL, Claim);
    }

    /// <summary>Genuine is only the very receipt that was issued to this player for this product.</summary>
    private JsonObject Verify(Player player, CallFields fields, DateTime now)
    {
        var sent = CallFields.Read(() => JsonElement.Parse(fields["order"]));
        string Text(string member) => CallFields.Read(() => sent.GetProperty(member).GetString() ?? "");

        var isGenuine =
            orders.Find(player, Text("transactionId")) is { } order
            && order.Sku == Text("sku")
            && CryptographicOperations.FixedTimeEquals(
                Encoding.UTF8.GetBytes(order.Receipt),
                Encoding.UTF8.GetBytes(Text("receipt"))
            );
        if (isGenuine)
            Orders.MarkVerified(player, Text("transactionId"));
        return new() { [PurchaseManager.KEY_VERIFIED] = isGenuine };
    }

    private JsonObject Claim(Player player, CallFields fields, DateTime now)
    {
        foreach (var order in orders.Claim(player))
            Goods.Read(order.Goods).SendTo(player);
        return [];
    }
}
