namespace Vantor;

/// <summary>The platform's store for real money. A purchase stays open there until it is confirmed.</summary>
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
