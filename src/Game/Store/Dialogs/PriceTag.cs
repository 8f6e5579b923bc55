using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The price on a dialog's buy button: in real money, or with the icon of its currency.</summary>
public sealed class PriceTag : Component
{
    private const float IconOffset = 32;

    private static readonly LocalizableString PracticePrice = new("Store.practice.price");

    [Authored]
    private SceneObject premiumPriceContainer = null!;

    [Authored]
    private Label premiumProductPrice = null!;

    [Authored]
    private SceneObject nonPremiumPriceContainer = null!;

    [Authored]
    private Label nonPremiumProductPrice = null!;

    [Authored]
    private Sprite nonPremiumPriceCurrencyIcon = null!;

    /// <summary>A price in dollars, and that nobody pays them.</summary>
    public static string DescribePractice(string price) => PracticePrice.FormatLocalized(price);

    public void Show(IProductData product, ScreenServices services)
    {
        var isPremium = product.productType != ProductType.NonPremium;
        Show(
            services.purchaseManager.GetProductCost(product),
            isPremium ? null : services.viewDataManager.OfCurrency(product.currencyId)
        );
        Object.GetAbove<TzoButton>()!.animatorController = services.shared.GetPriceLook(
            canPay: isPremium || services.purchaseManager.CanPurchaseProduct(product)
        );
    }

    /// <param name="currency">Null for real money.</param>
    public void Show(string text, CurrencyViewData? currency)
    {
        (premiumPriceContainer.IsActiveSelf, nonPremiumPriceContainer.IsActiveSelf) = (currency is null, currency is not null);
        premiumProductPrice.Text = DescribePractice(text);
        nonPremiumProductPrice.Text = text;
        nonPremiumPriceCurrencyIcon.Picture = currency?.goalIconSprite;
        nonPremiumPriceCurrencyIcon.Transform.PlaceBeside(nonPremiumProductPrice, -IconOffset);
    }
}
