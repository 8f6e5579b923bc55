using Tessaro.Engine;

namespace Vantor;

/// <summary>The price on a dialog's buy button: in real money, or with the icon of its currency.</summary>
public sealed class PriceTag : Component
{
    private const float IconOffset = 32;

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

    [Authored]
    private AnimatorController payableLook = null!;

    /// <summary>For a button that leads to more money instead.</summary>
    [Authored]
    private AnimatorController missingLook = null!;

    private bool? isPayable;

    public void Show(IProductData product, ScreenServices services)
    {
        var isPremium = product.productType != ProductType.NonPremium;
        Show(
            services.purchaseManager.GetProductCost(product),
            isPremium ? null : services.viewDataManager.OfCurrency(product.currencyId)
        );
        ShowWhetherPayable(isPremium || services.purchaseManager.CanPurchaseProduct(product));
    }

    /// <param name="currency">Null for real money.</param>
    public void Show(string text, CurrencyViewData? currency)
    {
        (premiumPriceContainer.IsActiveSelf, nonPremiumPriceContainer.IsActiveSelf) = (currency is null, currency is not null);
        premiumProductPrice.Text = nonPremiumProductPrice.Text = text;
        nonPremiumPriceCurrencyIcon.Picture = currency?.goalIconSprite;
        nonPremiumPriceCurrencyIcon.Transform.PlaceBeside(nonPremiumProductPrice, -IconOffset);
    }

    private void ShowWhetherPayable(bool canPay)
    {
        if (canPay == isPayable)
            return;

        isPayable = canPay;
        Object.GetAbove<TzoButton>()!.animatorController = canPay ? payableLook : missingLook;
    }
}
