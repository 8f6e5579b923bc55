namespace Tessaro.Services.Trackwell;

public sealed class FailedPurchaseEvent : StorePurchaseEvent
{
    public const string EVENT_NAME = "purchaseFailed";

    public FailedPurchaseEvent(string? failureReason)
        : this("", null, "", "", "", 0, failureReason) { }

    public FailedPurchaseEvent(
        string? currencyCode,
        float? cost,
        string? transactionId,
        string? itemType,
        string? itemName,
        int numPurchases,
        string? failureReason
    )
        : base(EVENT_NAME)
    {
        AddPurchase(currencyCode, cost, transactionId, itemType, itemName, numPurchases);
        Add("failureReason", failureReason, 128);
    }
}
