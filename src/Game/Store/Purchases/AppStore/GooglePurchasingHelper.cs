/*
 * Digs the order's id out of a receipt by reading "Payload", then "json" inside it, then "orderId"
 * inside that. Each round parses the text that the round before returned, and the first one that
 * fails ends the search.
 */
using System.Text.Json;
using Tessaro.Engine;

namespace Vantor;

public static class GooglePurchasingHelper
{
    /// <summary>The order's id from the receipt, whose members are JSON texts within JSON texts; else the transaction's id.</summary>
    public static string GetReceiptOrderID(AppStorePurchase purchase)
    {
        var text = purchase.Receipt;
        foreach (var member in new[] { "Payload", "json", "orderId" })
        {
            if (Read(text, member) is not { } inner)
            {
                Log.Error($"The receipt has no \"{member}\".");
                return purchase.TransactionId;
            }

            text = inner;
        }

        return text;
    }

    private static string? Read(string json, string member)
    {
        // GetString throws InvalidOperationException for a number or an object, and so does
        // TryGetProperty on a root that is no object. Both count as a missing member.
        try
        {
            using var document = JsonDocument.Parse(json);
            return document.RootElement.TryGetProperty(member, out var value) ? value.GetString() : null;
        }
        catch (Exception problem) when (problem is JsonException or InvalidOperationException)
        {
            return null;
        }
    }
}
