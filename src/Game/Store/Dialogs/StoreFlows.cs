using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Opens the store's dialogs.</summary>
public static class StoreFlows
{
    /// <summary>{0} is the currency that the player has too little of.</summary>
    public static readonly LocalizableString TooLittle = new("Store.short.message");

    /// <summary>{0} is what the player has, {1} the day on which it is enough.</summary>
    private static readonly LocalizableString EnoughOn = new("Store.purse.enoughOn");

    /// <summary>Null for a product without a tile of its own.</summary>
    public static ProductViewData? OfProduct(this ViewDataManager views, string productId) =>
        views.Get<ProductViewData>(data => data.id == productId);

    /// <summary>Whether the player has what the product costs.</summary>
    public static bool CanPay(this ScreenServices services, IProductData product) =>
        product.productType == ProductType.NonPremium
            ? services.purchaseManager.CanPurchaseProduct(product)
            : Stage.Current.Get<LocalAppStore>().CanPay(product.id);

    /// <summary>Too few eggs lead on to more of them. For pocket money one has to wait, so that price is grey.</summary>
    public static void ShowWhetherPayable(this ScreenServices services, IProductData product, TzoButton button)
    {
        var canPay = services.CanPay(product);
        button.animatorController = services.shared.GetPriceLook(canPay);
        button.looksDisabled = product.isPremium && !canPay;
    }

    /// <summary>Goes on with a purchase, unless it takes more pocket money than there is: then the button says when it is enough.</summary>
    public static void BuyOrWait(this ScreenServices services, IProductData product, TzoButton button, Action buy)
    {
        if (!product.isPremium || services.CanPay(product))
        {
            buy();
            return;
        }

        button.Disable(); // looks the same, and a second click asks nothing
        Stage
            .Current.Get<LocalAppStore>()
            .LookIntoPurse(product.id, button, purse =>
            {
                button.Enable();
                if (!button.Object.IsActive)
                    return; // the player has gone elsewhere

                if (purse?.Day is { } day)
                    services.Refuse(button.Object, EnoughOn.FormatLocalized(purse.left, day));
                else
                    buy(); // a new day has begun
            });
    }

    /// <summary>Answers a click on a price that the player can't pay.</summary>
    public static void RefusePrice(this ScreenServices services, TzoButton button, string currencyId) =>
        services.Refuse(button.Object, TooLittle.FormatLocalized(services.viewDataManager.OfCurrency(currencyId).localizedName));

    /// <summary>Names the smallest pack that makes up for what the player lacks. The dialog removes itself.</summary>
    /// <param name="cost">The whole price; what the player holds is taken off here.</param>
    /// <param name="onGotoStore">The player wants to see that product.</param>
    /// <returns>False, and no dialog, if the currency isn't sold for money.</returns>
    public static bool ShowBuyCurrency(this ScreenServices services, string currencyId, double cost, Action<string> onGotoStore)
    {
        var required = Math.Round(cost - services.currencyManager.GetCurrencyAmount(currencyId), MidpointRounding.ToEven);
        if (BuyCurrencyDialog.ChooseProduct(services.dataManager, currencyId, required) is not { } product)
            return false;

        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
        var (dialog, close) = services.OpenDialog<BuyCurrencyDialog>(made => made.Init(product, services));
        dialog.onBuyPress += productId =>
        {
            services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
            close();
            onGotoStore(productId);
        };
        return true;
    }
}
