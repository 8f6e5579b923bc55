namespace Vantor;

/// <summary>Sells everything that the game sells, for pocket money and for the game's own currencies.</summary>
public interface IPurchaseManager
{
    /// <summary>The app store has answered, perhaps long after the game's start: its prices are known from now on.</summary>
    event Action? onStoreOpened;

    /// <summary>The app store is ready. Without it the game runs, but sells nothing for pocket money.</summary>
    bool isInitialized { get; }

    /// <summary>Calls exactly one of the three callbacks.</summary>
    void Load(
        IDataManager dataManager,
        ICurrencyManager currencyManager,
        IRewardManager rewardManager,
        IActionManager actionManager,
        IBackendManager backendManager,
        IUserData userData,
        ITimerService timerService,
        SharedViewData sharedViewData,
        Action<IPurchaseManager> loadSuccessCallback,
        Action<string> loadErrorCallback,
        Action loadTimeoutCallback
    );

    /// <summary>Asks an app store again that hasn't opened yet.</summary>
    void RetryOpeningStore();

    IProduct[] GetAllProducts(bool activeOnly);

    IProductData[] GetAllProductData(bool activeOnly);

    /// <typeparam name="T">The class of their records.</typeparam>
    IProduct[] GetAllProducts<T>(bool activeOnly);

    IProductData[] GetAllProductData<T>(bool activeOnly);

    /// <param name="activeOnly">Only if <see cref="IsProductDataValid"/>; the record may still be inactive.</param>
    IProductData? GetProductData(string id, bool activeOnly);

    /// <summary>Null unless <see cref="IsProductDataValid"/>.</summary>
    IProduct? GetProduct(string id);

    /// <summary>False for a product for pocket money that the app store doesn't know.</summary>
    bool IsProductDataValid(IProductData productData);

    /// <summary>The price as buttons show it.</summary>
    string GetProductCost(IProductData productData);

    string GetPremiumProductName(IProductData productData);

    bool CanPurchaseProduct(IProductData productData);

    /// <summary>Ends with exactly one of the last two callbacks.</summary>
    /// <param name="onPurchaseSuccess">Is never called.</param>
    /// <param name="onRewardResult">
    /// Gets the payout just before it is credited. It is null for pocket money: those goods come through the inbox.
    /// </param>
    void PurchaseProduct(
        IProductData productData,
        Action? onPurchaseSuccess,
        Action<string>? onPurchaseFailed,
        Action<RewardResult[]?>? onRewardResult = null
    );
}
