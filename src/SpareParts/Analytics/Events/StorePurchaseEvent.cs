using System.Globalization;

namespace Tessaro.Services.Trackwell;

/// <summary>An event about something that costs pocket money.</summary>
public abstract class StorePurchaseEvent(string eventName) : TrackwellEvent(eventName)
{
    protected void AddPrice(float? cost)
    {
        Add("cost", Write(cost));
        Add("revenue", Write(cost * (1 - (Trackwell.Instance.config?.platformRevenueCutPercent ?? 0))));
    }

    /// <summary>What a purchase that failed or was paid back has in common.</summary>
    /// <param name="cost">Null where it isn't known.</param>
    protected void AddPurchase(
        string? currencyCode,
        float? cost,
        string? transactionId,
        string? itemType,
        string? itemName,
        int numPurchases
    )
    {
        Add("itemType", itemType, 64);
        Add("itemName", itemName, 64);
        Add("itemAmount", numPurchases);
        AddPrice(cost);
        Add("currency", currencyCode, 16);
        Add("transactionId", transactionId, 350);
    }

    private static string? Write(float? amount) => amount?.ToString("G7", CultureInfo.InvariantCulture);
}
