/*
 * Keeps the catalogue of products and starts their purchases. Load takes the services, builds the
 * products and opens the app store; its wait ends with the store's answer, its failure or the
 * timeout, and a later answer still sets isInitialized and raises onStoreOpened. PurchaseProduct
 * sends premium products to BuyForMoney and others to BuyForCurrency, with BuyCrate in between for
 * gacha rewards. Load has to come before any purchase, and Cleanup ends the lifetime on which
 * calls and timers hang. The extensions at the end decide which content accepts bought goods.
 */
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Why the app store has sold nothing.</summary>
public enum PurchaseFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
    Unknown = 7,
}

/// <summary>Why the game's server hasn't accepted a receipt.</summary>
public enum VerificationFailureReason
{
    VerificationFailed = 0,
    ErrorResponse = 1,
    Unknown = 2,
}

/// <inheritdoc cref="IPurchaseManager"/>
public sealed partial class PurchaseManager(IAppStore store) : IPurchaseManager, IAppStoreListener
{
    private const float SecondsForStoreToOpen = 10;

    /// <summary>
    /// Server calls, timers and the content listener hang on this. Cleanup ends it and puts a new
    /// one in its place, so an older reference shows whether a Cleanup came in between.
    /// </summary>
    private Lifetime lifetime = new();
    private IDataManager dataManager = null!;
    private ICurrencyManager currencyManager = null!;
    private VantorRewardManager rewardManager = null!;
    private IActionManager actionManager = null!;
    private IBackendManager backendManager = null!;
    private IUserData userData = null!;
    private ITimerService timerService = null!;
    private SharedViewData sharedViewData = null!;
    /// <summary>
    /// Holds inactive records too; the lookups filter them. RefreshProducts makes one product for
    /// each record, in the same order.
    /// </summary>
    private IProductData[] records = [];
    private IProduct[] products = [];
    /// <summary>
    /// Set only while Load waits for the store. Ending Wait makes it null again.
    /// </summary>
    private (Action<IPurchaseManager> OnSuccess, Action<string> OnError, Lifetime Wait)? loading;

    private DateTime openingAsked;

    public event Action? onStoreOpened;

    /// <summary>
    /// A failed opening leaves this false, and a later successful one still sets it.
    /// </summary>
    public bool isInitialized { get; private set; }

    public void Load(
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
    )
    {
        // Without this, a second Load would leave the earlier content listener and timers at work
        // beside the new ones.
        Cleanup();
        (this.dataManager, this.currencyManager, this.rewardManager) = (
            dataManager,
            currencyManager,
            (VantorRewardManager)rewardManager
        );
        (this.actionManager, this.backendManager, this.userData) = (actionManager, backendManager, userData);
        (this.timerService, this.sharedViewData) = (timerService, sharedViewData);
        records = dataManager.GetAllData<IProductData>();
        RefreshProducts();
        // The products are created from the user data, so they are made anew when the content
        // changes.
        userData.onContentChanged += RefreshProducts;
        lifetime.OnEnd(() => userData.onContentChanged -= RefreshProducts);

        // The wait has a lifetime of its own, so that an answer can stop the timer without ending
        // the manager's other work.
        var wait = lifetime.Nested();
        loading = (loadSuccessCallback, loadErrorCallback, wait);
        wait.OnEnd(() => loading = null);
        wait.After(SecondsForStoreToOpen, () =>
        {
            // Ended before the callback, so that loading is null by then and a late answer from
            // the store can't call a second one.
            wait.End();
            loadTimeoutCallback();
        });
        // Comes after loading is set, since a store may answer from within Initialize.
        OpenStore();
        // A debt from an earlier run is claimed at once, without waiting for the store to open.
        if (IsClaimOwed)
            ClaimPurchases(null);
    }

    /// <summary>One that is only slow isn't asked twice.</summary>
    public void RetryOpeningStore()
    {
        // Duration drops the sign, so a clock set back by an hour counts as an hour gone by and
        // doesn't block the retry. After 8 seconds nothing happens; after 11 the store is asked
        // again.
        if (!isInitialized && (timerService.now - openingAsked).Duration().TotalSeconds > SecondsForStoreToOpen)
            OpenStore();
    }

    /// <summary>
    /// A buyer that still waits is dropped without a call to its callbacks.
    /// </summary>
    public void Cleanup()
    {
        lifetime.End();
        lifetime = new Lifetime();
        (isInitialized, records, products, buyer) = (false, [], [], null);
    }

    public void RefreshProducts() =>
        products = Array.ConvertAll(records, record => record.CreateProduct(dataManager, timerService, userData));

    public IProduct[] GetAllProducts(bool activeOnly) => GetAllProducts<IProductData>(activeOnly);

    public IProductData[] GetAllProductData(bool activeOnly) => GetAllProductData<IProductData>(activeOnly);

    public IProduct[] GetAllProducts<T>(bool activeOnly) =>
        Array.FindAll(products, product => Matches<T>(product.productData, activeOnly));

    public IProductData[] GetAllProductData<T>(bool activeOnly) =>
        Array.FindAll(records, record => Matches<T>(record, activeOnly));

    public IProductData? GetProductData(string id, bool activeOnly) =>
        Array.Find(records, record => record.id == id && (!activeOnly || IsProductDataValid(record)));

    public IProduct? GetProduct(string id) =>
        Array.Find(products, product => product.productData.id == id && IsProductDataValid(product.productData));

    /// <summary>
    /// The store finds nothing before it is ready, so no premium product is valid until then.
    /// </summary>
    public bool IsProductDataValid(IProductData productData) => !productData.isPremium || store.Find(productData.id) is not null;

    public string GetProductCost(IProductData productData)
    {
        if (productData.isPremium)
            return store.Find(productData.id)?.PriceText ?? sharedViewData.localizedUnknownCost;

        // Whatever isn't of the NonPremium type is shown as free, and so is a record for which no
        // product is found.
        return productData.productType == ProductType.NonPremium && GetProduct(productData.id) is { } product
            ? NumberFormatter.FormatDouble(CostOf(product))
            : sharedViewData.localizedFreeCost;
    }

    /// <summary>
    /// Throws for a product that the store doesn't find, so check IsProductDataValid first.
    /// </summary>
    public string GetPremiumProductName(IProductData productData) =>
        productData.isPremium
            ? store.Find(productData.id)?.Title
                ?? throw new KeyNotFoundException($"Could not find product title for the ID {productData.id}")
            : throw new NotImplementedException("Cannot get premium product name of non-premium product.");

    /// <summary>
    /// For a premium product this only asks whether payments are allowed. The store may still be
    /// closed, which FindRefusal finds out later, so true is no promise of a sale.
    /// </summary>
    public bool CanPurchaseProduct(IProductData productData) =>
        productData.isActive
        && (
            productData.isPremium
                ? store.CanMakePayments
                : GetProduct(productData.id) is { } product
                    && currencyManager.HasCurrencyAmount(productData.currencyId, CostOf(product))
        );

    public void PurchaseProduct(
        IProductData productData,
        Action? onPurchaseSuccess,
        Action<string>? onPurchaseFailed,
        Action<RewardResult[]?>? onRewardResult = null
    )
    {
        var caller = new Buyer(productData.id, onPurchaseFailed ?? (_ => { }), onRewardResult ?? (_ => { }));
        // Tested first because CanPurchaseProduct refuses inactive products as well, and the
        // caller would then hear that it can't afford the product.
        if (!productData.isActive)
            caller.OnFailed($"Attempted to purchase inactive product: {productData.id}");
        else if (productData.isPremium)
            BuyForMoney(caller);
        else if (!CanPurchaseProduct(productData))
            caller.OnFailed($"Cannot afford product data: {productData.id}");
        else if (rewardManager.GetReward(productData.rewardId) is VantorGachaReward crate)
            BuyCrate(crate, caller);
        else
            BuyForCurrency(caller, null);
    }

    void IAppStoreListener.OnInitialized()
    {
        isInitialized = true;
        // Copied because ending the wait clears loading. After a timeout it is null already, and
        // only onStoreOpened tells of the opening.
        var waiting = loading;
        waiting?.Wait.End();
        waiting?.OnSuccess(this);
        onStoreOpened?.Invoke();
    }

    void IAppStoreListener.OnInitializeFailed(string reason)
    {
        Log.Error($"The app store failed to initialise: {reason}");
        // When no Load waits any more, as after a late retry, the reason is only logged.
        var waiting = loading;
        waiting?.Wait.End();
        waiting?.OnError(reason);
    }

    private void OpenStore()
    {
        // Noted at each opening, so that RetryOpeningStore counts from the latest one.
        openingAsked = timerService.now;
        store.Initialize(MakeCatalogue(), this);
    }

    /// <summary>
    /// T is tested against the record, not the product. The overloads without T pass IProductData,
    /// which fits each record.
    /// </summary>
    private static bool Matches<T>(IProductData record, bool activeOnly) => record is T && (!activeOnly || record.isActive);

    /// <summary>
    /// Asks for the cost at the present moment, so a price shown earlier need not equal the one
    /// that is checked at the purchase.
    /// </summary>
    private double CostOf(IProduct product) => product.GetCost(timerService.GetUnixTimeStampInMilliseconds());

    /// <summary>A product without an id for this platform is listed under its own; one with a faulty id is left out.</summary>
    private AppStoreListing[] MakeCatalogue() =>
        [
            .. from record in records
            where record is { isActive: true, isPremium: true }
            let id = record.GetPlatformProductId(ApplicationUtilities.platform)
            where id is null or { productId.Length: > 0, platform: not StorePlatform.None }
            select new AppStoreListing(record.id, id?.platformSku ?? record.id, record.productType),
        ];

    /// <summary>The crate is drawn first, so that nothing is charged for one that the server can't fill.</summary>
    private void BuyCrate(VantorGachaReward crate, Buyer caller)
    {
        // Kept because Cleanup replaces the field. If this lifetime has ended when the draw
        // answers, nothing is charged and the caller hears nothing.
        var start = lifetime;
        crate.Draw(followsIncome: true, mostRequests: 1, results =>
        {
            if (start.HasEnded)
                return;

            if (results is { Length: > 0 })
                BuyForCurrency(caller, results);
            else
                caller.OnFailed($"The crate could not be filled: {caller.ProductId}");
        });
    }

    private void BuyForCurrency(Buyer caller, RewardResult[]? crateResults)
    {
        // The product was already found by CanPurchaseProduct, hence no null check. The action
        // gets OnReward itself, so a success is reported from there and not by this method.
        var action = new PurchaseNonPremiumProductAction(
            GetProduct(caller.ProductId)!,
            currencyManager,
            rewardManager,
            dataManager,
            userData,
            caller.OnReward,
            timerService,
            crateResults
        );
        actionManager.QueueAction(action);
        // An action that is neither paid nor waiting for a response has failed. The balance may
        // have changed since the first check, for example while a crate was drawn.
        if (!action.IsPaid && !action.requiresResponse)
            caller.OnFailed($"Cannot afford product data: {caller.ProductId}");
    }

    /// <summary>The caller that waits for the end of a purchase.</summary>
    private sealed record Buyer(string ProductId, Action<string> OnFailed, Action<RewardResult[]?> OnReward);
}

/// <summary>Whether a content takes what was bought for pocket money in another. An event takes only what it sells itself.</summary>
public static class BoughtGoods
{
    /// <summary>The main game takes all, also from an offer that is gone.</summary>
    public static bool TakesGoodsOf(this VantorContentData content, string offerId) =>
        !content.isEvent || content.offerIds.Contains(offerId);

    /// <summary>
    /// Several products may hold the same crate; for an event it is enough that its store sells one
    /// of them.
    /// </summary>
    public static bool TakesCrate(this VantorContentData content, string crateId, IDataManager records) =>
        !content.isEvent
        || records.GetAllData<IProductData>().Any(product => product.rewardId == crateId && content.Sells(product.id, records));

    /// <summary>Whether the product stands in the content's store.</summary>
    public static bool Sells(this VantorContentData content, string productId, IDataManager records) =>
        content.storeCategoryIds.Any(id => records.GetData<IStoreCategoryData>(id).productIds.Contains(productId));
}
