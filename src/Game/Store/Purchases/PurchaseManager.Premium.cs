/*
 * Carries a purchase for pocket money from the request to the claim. BuyForMoney keeps the caller
 * in buyer and asks the store, which answers through ProcessPurchase or OnPurchaseFailed; these
 * take the caller out again. A paid purchase then runs through VerifyPurchase, HandleVerified and
 * ClaimPurchases, which pass the caller along as an argument. Purchases that nobody waits for take
 * the same way with a null caller. The debt in the preferences outlives the run, and Load claims
 * again while it stands.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>
/// Purchases for pocket money: the server verifies the receipt, only then is the purchase confirmed in the app store, and the
/// claim puts the goods into the inbox. A purchase that breaks off on the way is taken up again at the next start.
/// </summary>
public sealed partial class PurchaseManager
{
    public const string VERIFY_PURCHASE_SERVICE_CALL = "purchases/verify";
    public const string CLAIM_PURCHASE_SERVICE_CALL = "purchases/claim";
    public const string KEY_VERIFIED = "verified";
    public const string UNKNOWN_ITEM = "???";

    private const string ClaimOwedKey = "Purchases.ClaimOwed";
    private const int SecondsForStoreToAnswer = 60;
    private const float SecondsBetweenClaims = 30;

    /// <summary>The caller that waits for the app store's answer. After that, each purchase keeps its own caller.</summary>
    private Buyer? buyer;
    /// <summary>
    /// The number of the newest claim. Each reply compares its own number with it.
    /// </summary>
    private int claimsAsked;

    /// <summary>
    /// Saved at each change, so that the debt is still known if the game is closed before the claim
    /// is answered.
    /// </summary>
    private static bool IsClaimOwed
    {
        get => Stage.Current.Get<Preferences>().GetInt(ClaimOwedKey) != 0;
        set
        {
            var preferences = Stage.Current.Get<Preferences>();
            preferences.SetInt(ClaimOwedKey, value ? 1 : 0);
            preferences.Save();
        }
    }

    /// <summary>
    /// The caller is taken only if it waits for this product. An open purchase of another product
    /// is verified without a caller and leaves the waiting one in place.
    /// </summary>
    void IAppStoreListener.ProcessPurchase(AppStorePurchase purchase) =>
        VerifyPurchase(purchase, buyer?.ProductId == purchase.Product.Id ? TakeBuyer() : null);

    /// <summary>
    /// A failure without a product can't be matched, so it ends whichever caller waits. One for
    /// another product is only reported.
    /// </summary>
    void IAppStoreListener.OnPurchaseFailed(AppStoreProduct? product, PurchaseFailureReason reason)
    {
        Trackwell.Instance.SendEvent(new PurchaseFailedEvent(product?.Id ?? UNKNOWN_ITEM, product?.Price ?? 0, "", reason));
        if (product is null || product.Id == buyer?.ProductId)
            TakeBuyer()?.OnFailed(reason.ToString());
    }

    /// <summary>
    /// Empties buyer before the caller is told, so that a purchase started from its callback isn't
    /// wiped out, and GiveUpOnSilentStore sees that the wait is over.
    /// </summary>
    private Buyer? TakeBuyer()
    {
        var taken = buyer;
        buyer = null;
        return taken;
    }

    private void BuyForMoney(Buyer caller)
    {
        if (FindRefusal(caller.ProductId) is { } refusal)
        {
            caller.OnFailed(refusal);
            return;
        }

        // Only one caller can wait, so an earlier one fails before it is replaced.
        TakeBuyer()?.OnFailed(nameof(PurchaseFailureReason.ExistingPurchasePending));
        // Set before the store is asked, since it may answer within the call, as LocalAppStore
        // does for an unknown product. The coroutine needs it too, as it ends once buyer is
        // another.
        buyer = caller;
        lifetime.Run(GiveUpOnSilentStore(caller));
        store.InitiatePurchase(caller.ProductId);
    }

    /// <summary>
    /// Null means that the purchase may go ahead.
    /// </summary>
    private string? FindRefusal(string productId)
    {
        if (!isInitialized)
            return "Purchase can not be completed as the store controller has not initialized.";
        if (!store.CanMakePayments)
            return $"Purchasing is disabled on the current platform: {productId}";
        return productId.Length == 0 ? "Attempted to purchase a null product id for product: " : null;
    }

    /// <summary>The player can't dismiss the spinner. A purchase that comes after all is still delivered.</summary>
    private IEnumerator GiveUpOnSilentStore(Buyer caller)
    {
        // Counts the seconds in a row without the store's sheet. If the sheet is up until second
        // 40, the caller fails at about second 100; TakeBuyer then empties buyer, which ends the
        // loop. The comparison is by reference because Buyer is a record, and two attempts with
        // equal members would otherwise pass for one.
        for (var waited = 0; ReferenceEquals(buyer, caller); waited = store.IsAskingPlayer ? 0 : waited + 1)
        {
            if (waited == SecondsForStoreToAnswer)
                TakeBuyer()!.OnFailed(nameof(PurchaseFailureReason.Unknown));
            yield return new Seconds(1);
        }
    }

    /// <summary>
    /// The price is written with the invariant culture, so 1.99 keeps its point on a device that
    /// writes a comma.
    /// </summary>
    private static JsonObject DescribeOrder(AppStorePurchase purchase, string orderId) =>
        new()
        {
            ["sku"] = purchase.Product.Sku,
            ["transactionId"] = orderId,
            ["receipt"] = purchase.Receipt,
            ["price"] = purchase.Product.Price.ToString(CultureInfo.InvariantCulture),
            ["currencyCode"] = purchase.Product.CurrencyCode,
            ["productTitle"] = purchase.Product.Title,
        };

    private void VerifyPurchase(AppStorePurchase purchase, Buyer? caller)
    {
        var (product, orderId) = (purchase.Product, GooglePurchasingHelper.GetReceiptOrderID(purchase));
        lifetime.Call(
            backendManager,
            VERIFY_PURCHASE_SERVICE_CALL,
            new() { ["order"] = DescribeOrder(purchase, orderId).ToJsonString() },
            HandleReply,
            HandleError
        );

        // Only the JSON literal true counts as verified; the text "true" or a missing member
        // doesn't. The kind is checked first because TryGetProperty throws on anything but an
        // object. No failure here confirms the purchase, so it stays open in the store.
        void HandleReply(JsonElement reply)
        {
            if (reply.ValueKind != JsonValueKind.Object)
                Fail(
                    new(product.Id, product.Price, orderId, VerificationFailureReason.ErrorResponse),
                    "Verification Error Response"
                );
            else if (reply.TryGetProperty(KEY_VERIFIED, out var verified) && verified.ValueKind == JsonValueKind.True)
                HandleVerified(purchase, caller);
            else
                Fail(
                    new(product.Id, product.Price, orderId, VerificationFailureReason.VerificationFailed),
                    "Purchase Verification Failed"
                );
        }

        void HandleError(BackendResponseError error, string message) =>
            Fail(new(product.Id, product.Price, orderId, error), message);

        void Fail(PurchaseFailedEvent report, string text)
        {
            Trackwell.Instance.SendEvent(report);
            caller?.OnFailed(text);
        }
    }

    private void HandleVerified(AppStorePurchase purchase, Buyer? caller)
    {
        IsClaimOwed = true; // before the store forgets the purchase
        store.ConfirmPendingPurchase(purchase);
        MobileAnalytics.LogEvent("customer_purchase", ("amount", (double)purchase.Product.Price));
        ClaimPurchases(caller);
    }

    /// <summary>A claim fetches all that was verified before it, so only the newest one settles the debt or is repeated.</summary>
    private void ClaimPurchases(Buyer? caller)
    {
        // Say claims 1 and 2 are under way. A reply to 1 leaves the debt standing, as the purchase
        // behind 2 may have been verified too late for it. A failure of 1 isn't repeated, since 2
        // covers it.
        var number = ++claimsAsked;
        lifetime.Call(backendManager, CLAIM_PURCHASE_SERVICE_CALL, null, HandleReply, HandleError);

        void HandleReply(JsonElement reply)
        {
            if (number == claimsAsked)
                IsClaimOwed = false;
            caller?.OnReward(null);
        }

        void HandleError(BackendResponseError error, string message)
        {
            Log.Error($"{message} Error Code:{error}");
            // The repeat gets no caller, because this one hears of the failure right away and must
            // not be told twice.
            if (number == claimsAsked)
                lifetime.After(SecondsBetweenClaims, () => ClaimPurchases(null));
            caller?.OnFailed(message);
        }
    }
}
