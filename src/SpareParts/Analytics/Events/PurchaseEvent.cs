namespace Tessaro.Services.Trackwell;

public sealed class PurchaseEvent : StorePurchaseEvent
{
    public PurchaseEvent(
        string? currencyCode,
        float cost,
        string? transactionId,
        string? itemType,
        string? itemSubType,
        string? itemName,
        int numPurchases,
        int itemCountPerPurchase,
        string? itemDisplayName
    )
        : base("purchase")
    {
        Add("currency", currencyCode, 16);
        AddPrice(cost);
        Add("transactionId", transactionId, 350);
        Add("itemType", itemType, 64);
        Add("itemSubtype", itemSubType);
        Add("itemName", itemName, 64);
        Add("itemAmount", numPurchases);
        Add("itemCount", itemCountPerPurchase);
        Add("itemDisplayName", itemDisplayName ?? FormatString(itemName, 64));
    }
}
