namespace Vantor;

/// <summary>An offer in the catalogue of products, paid with a currency of the game.</summary>
public sealed class NonPremiumOffer(NonPremiumOfferData data) : IProduct
{
    public IProductData productData => data;

    public double GetCost(long timestamp) => data.cost;
}
