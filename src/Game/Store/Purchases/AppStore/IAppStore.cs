namespace Vantor;

/// <summary>The platform's store. A purchase stays open there until it is confirmed.</summary>
public interface IAppStore
{
    bool CanMakePayments { get; }

    /// <summary>The store's own sheet is up, and the player may take their time.</summary>
    bool IsAskingPlayer { get; }

    /// <summary>When the store is ready, it hands every unconfirmed purchase to the listener again.</summary>
    void Initialize(IReadOnlyList<AppStoreListing> catalogue, IAppStoreListener listener);

    /// <summary>Null for a product that the store doesn't sell, and before it is ready.</summary>
    AppStoreProduct? Find(string productId);

    void InitiatePurchase(string productId);

    void ConfirmPendingPurchase(AppStorePurchase purchase);
}

/// <summary>A product that the game wants the app store to sell.</summary>
/// <param name="Sku">Its id in the store.</param>
public sealed record AppStoreListing(string Id, string Sku, ProductType Type);

public interface IAppStoreListener
{
    void OnInitialized();

    void OnInitializeFailed(string reason);

    /// <summary>The store has taken the money, now or in an earlier run.</summary>
    void ProcessPurchase(AppStorePurchase purchase);

    void OnPurchaseFailed(AppStoreProduct? product, PurchaseFailureReason reason);
}

/// <summary>Something that was paid for. Its receipt is never logged.</summary>
public sealed class AppStorePurchase(AppStoreProduct product, string transactionId, string receipt)
{
    public AppStoreProduct Product => product;

    public string TransactionId => transactionId;

    public string Receipt => receipt;
}

/// <summary>A product as the app store offers it.</summary>
/// <param name="CurrencyCode">By ISO 4217.</param>
public sealed record AppStoreProduct(string Id, string Sku, string Title, decimal Price, string PriceText, string CurrencyCode);
