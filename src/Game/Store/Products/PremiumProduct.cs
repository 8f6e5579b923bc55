namespace Vantor;

/// <summary>
/// A product for real money. It has no price in the game's currencies, because the app store names the price.
/// </summary>
public sealed class PremiumProduct(IProductData data) : IProduct
{
    public IProductData productData => data;

    public double GetCost(long timestamp) => 0;
}
