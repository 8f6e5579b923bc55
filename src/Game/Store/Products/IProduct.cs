namespace Vantor;

/// <summary>A product as it is on sale in the running game.</summary>
public interface IProduct
{
    IProductData productData { get; }

    /// <summary>The price in the record's currency at a time in Unix milliseconds.</summary>
    double GetCost(long timestamp);
}
