namespace Vantor;

/// <summary>Something that was paid for. Its receipt is never logged.</summary>
public sealed class AppStorePurchase(AppStoreProduct product, string transactionId, string receipt)
{
    public AppStoreProduct Product => product;

    public string TransactionId => transactionId;

    public string Receipt => receipt;
}
