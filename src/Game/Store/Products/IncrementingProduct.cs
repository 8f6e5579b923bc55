namespace Vantor;

public sealed class IncrementingProduct(IncrementingProductData data, IDataManager dataManager, IUserData userData) : IProduct
{
    public IProductData productData => data;

    public IncrementingProductData incrementingProductData => data;

    /// <summary>Null in a content that doesn't list the product.</summary>
    public IncrementingProductSavedData? incrementingProductSavedData => data.FindSavedData(dataManager, userData);

    public double GetCost(long timestamp) => data.GetCost(dataManager, userData, timestamp);

    /// <summary>Raises the price. A new period starts where the last whole one ended, so periods keep their rhythm.</summary>
    public void CountPurchase(long timestamp)
    {
        if (incrementingProductSavedData is not { } saved)
            return;

        var (period, elapsed) = (data.secondsPerReset * 1000, timestamp - saved.lastResetTime);
        if (elapsed >= period)
            saved.Reset(saved.lastResetTime + (period > 0 ? elapsed / period * period : 0));
        saved.Purchase();
    }
}
