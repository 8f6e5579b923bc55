using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The base of the dialogs that sell one product: closing, the spinner, and what happens when a purchase fails.</summary>
public abstract class ProductDetailsDialog : ClosableDialog
{
    private static readonly LocalizableString FailedTitle = new("Store.failed.title");
    private static readonly LocalizableString FailedForMoney = new("Store.failed.money");
    private static readonly LocalizableString Declined = new("Store.failed.declined");
    private static readonly LocalizableString FailedForCurrency = new("Store.failed.currency");
    private static readonly LocalizableString TooLittleTitle = new("Store.short.title");

    private Lifetime? spinner;

    /// <summary>The player wants to see another product. The dialog closes right after.</summary>
    public event Action<string>? onGotoStore;

    /// <summary>While set, the player can't close the dialog.</summary>
    protected bool blockCloseButton { get; set; }

    public override void HandleClosePress()
    {
        if (!blockCloseButton)
            base.HandleClosePress();
    }

    protected void Init(ScreenServices services) => this.services = services;

    /// <summary>
    /// All that a buy button does: offers eggs to a player who can't pay, or buys behind a spinner where that takes time.
    /// The dialog can't be closed meanwhile.
    /// </summary>
    /// <param name="onBought">Gets the payout just before it is credited; null for pocket money.</param>
    protected void Purchase(IProductData product, TzoButton button, Action<RewardResult[]?> onBought)
    {
        if (!product.isPremium && !services.purchaseManager.CanPurchaseProduct(product))
        {
            ShowBuyCurrencyDialog(product);
            return;
        }

        var isOver = false;
        button.Disable();
        blockCloseButton = true;
        if (product.isPremium)
            InitLoadingDialog();
        services.purchaseManager.PurchaseProduct(
            product,
            HandlePurchaseResult,
            error => End(() => HandlePurchaseFailed(product, error)),
            results => End(() => onBought(results))
        );
        if (!isOver)
            InitLoadingDialog(); // a crate waits for its results

        void End(Action then)
        {
            isOver = true;
            if (lifetime.HasEnded)
                return;

            blockCloseButton = false;
            HandlePurchaseLoaded();
            button.Enable();
            then();
        }
    }

    /// <summary>A purchase ends with its reward or its failure; the manager doesn't report a plain success.</summary>
    protected virtual void HandlePurchaseResult() { }

    protected void HandlePurchaseLoaded()
    {
        Log.Info("ProductDetailsDialog - HandlePurchaseLoaded");
        RemoveLoadingDialog();
    }

    protected virtual void HandlePurchaseFailed(IProductData product, string error)
    {
        Log.Info($"HandlePurchaseFailed - {error}");
        if (error == nameof(PurchaseFailureReason.UserCancelled))
            return;

        var reason =
            error == nameof(PurchaseFailureReason.PaymentDeclined) ? Declined
            : product.isPremium ? FailedForMoney
            : FailedForCurrency;
        services.screenController.ShowNotice(FailedTitle, reason);
    }

    protected virtual void ShowBuyCurrencyDialog(IProductData product)
    {
        var cost = services
            .purchaseManager.GetProduct(product.id)!
            .GetCost(services.timerService.GetUnixTimeStampInMilliseconds());
        if (!services.ShowBuyCurrency(product.currencyId, cost, LeaveForStore))
            services.screenController.ShowNotice(
                TooLittleTitle,
                StoreFlows.TooLittle.FormatLocalized(services.viewDataManager.OfCurrency(product.currencyId).localizedName)
            );
    }

    protected void InitLoadingDialog()
    {
        if (spinner is { HasEnded: false })
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK); // where nothing waits, the end is heard at once
        spinner = lifetime.Nested();
        spinner.ShowLoadingDialog(services);
    }

    protected void RemoveLoadingDialog() => spinner?.End();

    private void LeaveForStore(string productId)
    {
        onGotoStore?.Invoke(productId);
        Close(); // the button that leads there was heard
    }
}
