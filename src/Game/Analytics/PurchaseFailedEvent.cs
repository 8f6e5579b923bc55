using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>A purchase for pocket money has failed, in the app store or on the game's server.</summary>
public sealed class PurchaseFailedEvent : TrackwellEvent
{
    public const string EVENT_NAME = "purchaseFailed";
    public const int ITEM_NAME_SIZE = 64;
    public const int TRANSACTION_ID_SIZE = 350;

    private readonly decimal amount;

    public PurchaseFailedEvent(string? itemName, decimal amount, string? transactionId)
        : this(itemName, amount, transactionId, "") { }

    public PurchaseFailedEvent(string? itemName, decimal amount, string? transactionId, PurchaseFailureReason reason)
        : this(itemName, amount, transactionId, Describe(reason)) { }

    public PurchaseFailedEvent(string? itemName, decimal amount, string? transactionId, VerificationFailureReason reason)
        : this(itemName, amount, transactionId, Describe(reason)) { }

    public PurchaseFailedEvent(string? itemName, decimal amount, string? transactionId, BackendResponseError reason)
        : this(itemName, amount, transactionId, $"backed_error_{reason}") { }

    private PurchaseFailedEvent(string? itemName, decimal amount, string? transactionId, string reason)
        : base(EVENT_NAME)
    {
        this.amount = amount;
        Add("name", EVENT_NAME);
        Add("item_name", itemName, ITEM_NAME_SIZE);
        Add("transactionId", transactionId, TRANSACTION_ID_SIZE);
        Add("failure_reason", reason);
    }

    public override void AddEventData(Dictionary<string, object> data)
    {
        base.AddEventData(data);
        data["amount"] = amount;
    }

    // The analytics service knows these words, misspellings included.
    private static string Describe(PurchaseFailureReason reason) =>
        reason switch
        {
            PurchaseFailureReason.ExistingPurchasePending => "existing_purchase_pending",
            PurchaseFailureReason.ProductUnavailable => "product_unavailible",
            PurchaseFailureReason.SignatureInvalid => "signature_invalid",
            PurchaseFailureReason.UserCancelled => "user_cancelled",
            PurchaseFailureReason.PaymentDeclined => "payment_declined",
            PurchaseFailureReason.DuplicateTransaction => "duplicate_transaction",
            PurchaseFailureReason.Unknown => "unknown",
            _ => $"purchase_failure_id{reason}",
        };

    private static string Describe(VerificationFailureReason reason) =>
        reason switch
        {
            VerificationFailureReason.VerificationFailed => "verification_failed",
            VerificationFailureReason.ErrorResponse => "verification_error_response",
            VerificationFailureReason.Unknown => "verification_error",
            _ => $"verification_failure_id{reason}",
        };
}
