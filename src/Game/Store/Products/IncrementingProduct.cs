namespace Vantor;

public sealed class IncrementingProduct(IncrementingProductData data, IDataManager dataManager, IUserData userData) : IProduct
{
    public IProductData productData => data;

    public IncrementingProductData incrementingProductData => data;

    /// <summary>Null in a content that doesn't list the product.</summary>
    public IncrementingProductSavedData? incrementingProductSavedData => data.FindSavedData(dataManager, userData);

    public double GetCost(long timestamp) => data.GetCost(dataManager, userData, timestamp);

    /// <summary>In milliseconds. The periods follow each other without a gap, counted from the last saved reset.</summary>
    public long GetTimeToReset(long timestamp)
    {
        var (period, start) = (data.secondsPerReset * 1000, incrementingProductSavedData?.lastResetTime ?? 0);
        return period > 0 ? period - (timestamp - start) % period : 0;
    }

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
    [field: CSVDataProviderProperty, FlatBufferProviderProperty(write: "costsOffset")]
    public double[] costs { get; set; } = [];

    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public long secondsPerReset { get; set; }

    /// <summary>Crystals come out of the stove, so what costs crystals is for sale once cards can be burnt.</summary>
    public bool needsStove => currencyId == CurrencyIds.Crystals;

    public override bool isPremium => false;

    public override bool isContentSpecific => true;

    public static IncrementingProductData Create() => new();

    public override IProduct CreateProduct(IDataManager dataManager, ITimerService timerService, IUserData userData) =>
        new IncrementingProduct(this, dataManager, userData);

    /// <param name="timestamp">Unix milliseconds. At the very end of a period the price is back at its first.</param>
    public double GetCost(IDataManager dataManager, IUserData userData, long timestamp)
    {
        var saved = secondsPerReset > 0 ? FindSavedData(dataManager, userData) : null;
        var isSamePeriod = timestamp < saved?.lastResetTime + secondsPerReset * 1000;
        var bought = isSamePeriod ? saved!.purchaseAmount : 0;
        return costs[Math.Min(bought, costs.Length - 1)];
    }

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

    internal void Exchange(SavedFields fields)
    {
        lastResetTime = fields.Long(VantorContentSavedData.INCREMENTING_PRODUCT_LAST_RESET_TIME, lastResetTime);
        purchaseAmount = fields.Int(VantorContentSavedData.INCREMENTING_PRODUCT_PURCHASE_AMOUNT, purchaseAmount);
    }
}
