using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Opens the store's dialogs.</summary>
public static class StoreFlows
{
    /// <summary>{0} is the currency that the player has too little of.</summary>
    public static readonly LocalizableString TooLittle = new("Store.short.message");

    /// <summary>Null for a product without a tile of its own.</summary>
    public static ProductViewData? OfProduct(this ViewDataManager views, string productId) =>
        views.Get<ProductViewData>(data => data.id == productId);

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
