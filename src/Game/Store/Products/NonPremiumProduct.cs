namespace Vantor;

public sealed class NonPremiumProduct(IProductData data, double cost) : IProduct
{
    public IProductData productData => data;

    public double GetCost(long timestamp) => cost;
}
