using Tessaro.Engine;

namespace Vantor;

/// <summary>The price on a dialog's buy button, with the icon of what pays it: pocket money, unless code sets another one.</summary>
public sealed class PriceTag : Component
{
    private const float IconOffset = 32;

    [Authored]
    private Label price = null!;

    [Authored]
    private Sprite icon = null!;

    public void Show(IProductData product, ScreenServices services)
    {
        var isPremium = product.productType != ProductType.NonPremium;
        Show(
            services.purchaseManager.GetProductCost(product),
            isPremium ? null : services.viewDataManager.OfCurrency(product.currencyId)
        );
        icon.Object.IsActiveSelf = services.purchaseManager.IsProductDataValid(product); // a closed app store names no price
    }

    /// <param name="currency">Null for pocket money.</param>
    public void Show(string text, CurrencyViewData? currency)
    {
        price.Text = text;
        icon.Picture = currency?.goalIconSprite ?? icon.Picture;
        icon.Transform.PlaceBeside(price, -IconOffset);
    }
}
