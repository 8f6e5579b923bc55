namespace Tessaro.Services.Trackwell;

public sealed class RefundPurchaseEvent : StorePurchaseEvent
{
    public const string EVENT_NAME = "purchaseRefund";

    public RefundPurchaseEvent(string? refundReason)
        : this("", null, "", "", "", 0, refundReason) { }

    public RefundPurchaseEvent(
        string? currencyCode,
        float? cost,
        string? transactionId,
        string? itemType,
        string? itemName,
        int numPurchases,
        string? refundReason
    )
        : base(EVENT_NAME)
    {
        AddPurchase(currencyCode, cost, transactionId, itemType, itemName, numPurchases);
        Add("refundReason", refundReason, 128);
    }
}
