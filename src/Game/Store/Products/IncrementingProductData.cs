namespace Vantor;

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
