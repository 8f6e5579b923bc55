namespace Vantor;

/// <summary>An offer in the catalogue of products. The app store names its price.</summary>
public sealed class PremiumOffer(PremiumOfferData data) : IProduct
{
    public IProductData productData => data;

    public double GetCost(long timestamp) => 0;
}
