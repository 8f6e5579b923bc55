namespace Vantor;

public interface IAppStoreListener
{
    void OnInitialized();

    void OnInitializeFailed(string reason);

    /// <summary>The store has taken the money, now or in an earlier run.</summary>
    void ProcessPurchase(AppStorePurchase purchase);

    void OnPurchaseFailed(AppStoreProduct? product, PurchaseFailureReason reason);
}
