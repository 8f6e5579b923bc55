namespace Vantor;

/// <summary>Costs nothing of the game's: the app store names its price.</summary>
public sealed class PremiumProduct(IProductData data) : IProduct
{
    public IProductData productData => data;

    public double GetCost(long timestamp) => 0;
}
