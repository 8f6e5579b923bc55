using Tessaro.Engine;

namespace Vantor;

/// <summary>The price on a dialog's buy button.</summary>
public sealed class PriceTag : Component
{
    private const float IconOffset = 32;

    [Authored]
    private Sprite icon = null!;

    [Authored]
    private Label price = null!;

    public void Show(IProductData product, ScreenServices services) =>
        Show(
            services.purchaseManager.GetProductCost(product),
            product.productType == ProductType.NonPremium ? services.viewDataManager.OfCurrency(product.currencyId) : null
        );

    /// <param name="currency">Null for real money.</param>
    public void Show(string text, CurrencyViewData? currency)
    {
        price.Text = text;
        icon.Object.IsActiveSelf = currency is not null;
        icon.Picture = currency?.goalIconSprite;
        icon.Transform.PlaceBeside(price, -IconOffset);
    }
}
