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

/// <summary>Its price rises with each purchase, until a period has passed.</summary>
[DataProviderGenerator("IncrementingProductData", automap: true, inheritanceExclusions: [nameof(platformProductIds)])]
public sealed class IncrementingProductData : BaseProductData
{
    public IncrementingProductData() { }

    public IncrementingProductData(
        string id,
        string dataName,
        bool isActive,
        string rewardId,
        ProductType productType,
        bool isFeatured
    )
        : base(id, dataName, isActive, rewardId, productType, isFeatured) { }

    public IncrementingProductData(IncrementingProductData other)
        : base(other)
    {
        costs = other.costs;
        secondsPerReset = other.secondsPerReset;
    }

    /// <summary>The price of each purchase in a period; the last one also serves all later purchases.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double[] costs { get; set; } = [];

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public long secondsPerReset { get; set; }

    public override bool isPremium => false;

    public override bool isContentSpecific => true;

    public static IncrementingProductData Create() => new();

    public override IProduct CreateProduct(IDataManager dataManager, ITimerService timerService, IUserData userData) =>
        new IncrementingProduct(this, dataManager, userData);

    /// <param name="timestamp">Unix milliseconds. At the very end of a period the price is back at its first.</param>
    public double GetCost(IDataManager dataManager, IUserData userData, long timestamp) =>
        FindSavedData(dataManager, userData) is { } saved
        && secondsPerReset > 0
        && timestamp < saved.lastResetTime + secondsPerReset * 1000
            ? costs[Math.Min(saved.purchaseAmount, costs.Length - 1)]
            : costs[0];

    internal IncrementingProductSavedData? FindSavedData(IDataManager dataManager, IUserData userData) =>
        userData.FindContentSavedData(dataManager)?.GetIncrementingProductSavedData(id);
}

/// <summary>How often a product was bought since its price last went back.</summary>
public sealed class IncrementingProductSavedData(string productId, long lastResetTime, int purchaseAmount)
{
    public string productId { get; } = productId;

    /// <summary>Unix milliseconds.</summary>
    public long lastResetTime { get; private set; } = lastResetTime;

    public int purchaseAmount { get; private set; } = purchaseAmount;

    public void Reset(long time)
    {
        lastResetTime = time;
        purchaseAmount = 0;
    }

    public void Purchase() => purchaseAmount++;
}
