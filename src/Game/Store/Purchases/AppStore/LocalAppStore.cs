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

    /// <summary>The server has told what is in the player's <see cref="purse"/>.</summary>
    public event Action? onPurseSeen;

    /// <summary>Null until the server has told. It gets fuller day by day.</summary>
    public PocketMoneyPurse? purse { get; private set; }

    public bool CanMakePayments { get; set; } = true;

    /// <summary>For plays: the store answers nothing at all.</summary>
    public bool IsSilent { get; set; }

    public bool IsAskingPlayer { get; private set; }

    /// <summary>Works with these services until the lifetime ends. Answers that come after that are dropped.</summary>
    public void Connect(ScreenServices services, Lifetime lifetime)
    {
        (this.services, this.lifetime) = (services, lifetime);
        lifetime.OnEnd(() => (this.services, listener, products, IsAskingPlayer, purse) = (null!, null!, [], false, null));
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

    /// <summary>As far as the game knows. The payment sheet asks the server.</summary>
    public bool CanPay(string productId) => purse is null || Find(productId) is not { } product || product.Price <= purse.left;

    public void LookIntoPurse() => LookIntoPurse("", null, _ => { });

    /// <param name="productId">What the player wants to buy.</param>
    /// <param name="asker">Hears nothing if it is gone when the answer comes.</param>
    /// <param name="onAnswer">Gets null if the server doesn't tell.</param>
    public void LookIntoPurse(string productId, Component? asker, Action<PocketMoneyPurse?> onAnswer)
    {
        Call<PocketMoneyPurse>(PurseCall, new() { ["sku"] = Find(productId)?.Sku ?? "" }, Show, _ => Answer(null));

        void Show(PocketMoneyPurse seen)
        {
            purse = seen;
            onPurseSeen?.Invoke();
            Answer(seen);
        }

        void Answer(PocketMoneyPurse? seen)
        {
            if (asker is { IsAlive: true })
                onAnswer(seen);
        }
    }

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
        Call<Order>(BuyCall, new() { ["sku"] = product.Sku, ["orderId"] = Guid.NewGuid().ToString() }, DeliverPaid, error =>
            listener.OnPurchaseFailed(
                product,
                error is BackendResponseError.DocumentNotFound
                    ? PurchaseFailureReason.PaymentDeclined
                    : PurchaseFailureReason.Unknown
            )
        );

    private void DeliverPaid(Order order)
    {
        LookIntoPurse();
        HandOver(order);
    }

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
}

/// <param name="eachDay">0 if this server sells nothing for pocket money.</param>
/// <param name="dayOfEnough">For the product that was asked about; null if there is enough now.</param>
public sealed record PocketMoneyPurse(int left, int eachDay, DateOnly? dayOfEnough = null)
{
    private static readonly LocalizableString Purse = new("Store.practice.purse");
    private static readonly LocalizableString EnoughOn = new("Store.practice.enoughOn");

    public string? Day => dayOfEnough?.ToString("d MMMM", CultureInfo.InvariantCulture);

    /// <summary>For a label with the icon of pocket money.</summary>
    public string Describe() => Day is null ? Purse.FormatLocalized(left) : EnoughOn.FormatLocalized(left, Day);
}
