using System.Globalization;
using System.Text.Json;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// Stands in for an app store, and takes pocket money. The game's server names the prices, keeps each player's purse, issues the
/// receipts, and keeps the purchases that are still open.
/// </summary>
public sealed class LocalAppStore : IAppStore
{
    public const string OpenCall = "appstore/open";
    public const string PurseCall = "appstore/purse";
    public const string BuyCall = "appstore/buy";
    public const string ConfirmCall = "appstore/confirm";

    /// <summary>ISO 4217 has this code for what is no currency.</summary>
    private const string PocketMoney = "XXX";

    private ScreenServices services = null!;
    private Lifetime lifetime = new();
    private IAppStoreListener listener = null!;
    private AppStoreProduct[] products = [];

    public bool CanMakePayments { get; set; } = true;

    /// <summary>For plays: the store answers nothing at all.</summary>
    public bool IsSilent { get; set; }

    public bool IsAskingPlayer { get; private set; }

    /// <summary>Works with these services until the lifetime ends. Answers that come after that are dropped.</summary>
    public void Connect(ScreenServices services, Lifetime lifetime)
    {
        (this.services, this.lifetime) = (services, lifetime);
        lifetime.OnEnd(() => (this.services, listener, products, IsAskingPlayer) = (null!, null!, [], false));
    }

    public void Initialize(IReadOnlyList<AppStoreListing> catalogue, IAppStoreListener listener)
    {
        this.listener = listener;
        if (!IsSilent)
            Call<Opening>(
                OpenCall,
                [],
                opening => Open(catalogue, opening),
                _ => listener.OnInitializeFailed(nameof(PurchaseFailureReason.PurchasingUnavailable))
            );
    }

    public AppStoreProduct? Find(string productId) => Array.Find(products, product => product.Id == productId);

    /// <summary>Asks the server how much pocket money the player has.</summary>
    /// <param name="asker">Hears nothing if it is gone when the answer comes.</param>
    public void LookIntoPurse(Component asker, Action<int> onAnswer) =>
        Call<Purse>(
            PurseCall,
            [],
            purse =>
            {
                if (asker.IsAlive)
                    onAnswer(purse.left);
            },
            _ => { }
        );

    public void InitiatePurchase(string productId)
    {
        if (IsSilent)
            return;

        if (Find(productId) is not { } product)
            listener.OnPurchaseFailed(null, PurchaseFailureReason.ProductUnavailable);
        else if (IsAskingPlayer)
            listener.OnPurchaseFailed(product, PurchaseFailureReason.ExistingPurchasePending);
        else
            Ask(product);
    }

    /// <summary>If this gets lost, the purchase is handed over once more at the next start, which does no harm.</summary>
    public void ConfirmPendingPurchase(AppStorePurchase purchase) =>
        Call<JsonElement>(ConfirmCall, new() { ["orderId"] = purchase.TransactionId }, _ => { }, _ => { });

    private void Open(IReadOnlyList<AppStoreListing> catalogue, Opening opening)
    {
        products =
        [
            .. catalogue
                .Where(listing => opening.prices.ContainsKey(listing.Sku))
                .Select(listing => Describe(listing, opening.prices[listing.Sku])),
        ];
        listener.OnInitialized();
        opening.unconfirmed.ForEach(HandOver);
    }

    private static AppStoreProduct Describe(AppStoreListing listing, decimal price) =>
        new(
            listing.Id,
            listing.Sku,
            new LocalizableString($"{listing.Id}.name"),
            price,
            price.ToString(CultureInfo.InvariantCulture),
            PocketMoney
        );

    private void Ask(AppStoreProduct product)
    {
        IsAskingPlayer = true;
        PracticePurchaseSheet.Show(services, product, buys =>
        {
            IsAskingPlayer = false;
            if (buys)
                Buy(product);
            else
                listener.OnPurchaseFailed(product, PurchaseFailureReason.UserCancelled);
        });
    }

    /// <summary>
    /// The order gets its id here, so that a request which is sent twice buys once. Only too little pocket money is a clear no: if
    /// the answer is lost or another one, this purchase or an earlier one may have gone through.
    /// </summary>
    private void Buy(AppStoreProduct product) =>
        Call<Order>(BuyCall, new() { ["sku"] = product.Sku, ["orderId"] = Guid.NewGuid().ToString() }, HandOver, error =>
            listener.OnPurchaseFailed(
                product,
                error is BackendResponseError.DocumentNotFound
                    ? PurchaseFailureReason.PaymentDeclined
                    : PurchaseFailureReason.Unknown
            )
        );

    /// <summary>What was paid is delivered even if the running content doesn't sell it, or no longer does.</summary>
    private void HandOver(Order order)
    {
        var product = Array.Find(products, product => product.Sku == order.sku)
            ?? new AppStoreProduct(order.sku, order.sku, order.sku, 0, "", PocketMoney);
        listener.ProcessPurchase(new AppStorePurchase(product, order.orderId, order.receipt));
    }

    /// <summary>A server without a store may answer in another form.</summary>
    private void Call<T>(
        string path,
        Dictionary<string, string> fields,
        Action<T> onReply,
        Action<BackendResponseError> onFailure
    ) =>
        lifetime.Call(
            services.backendManager,
            path,
            fields,
            reply =>
            {
                if (reply.TryRead(out T? result))
                    onReply(result);
                else
                    onFailure(BackendResponseError.MalformedData);
            },
            (error, _) => onFailure(error)
        );

    private sealed record Opening(Dictionary<string, decimal> prices, List<Order> unconfirmed);

    private sealed record Order(string orderId, string sku, string receipt);

    private sealed record Purse(int left);
}
