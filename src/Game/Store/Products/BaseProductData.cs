using Tessaro.Core;

namespace Vantor;

/// <summary>How a product is paid for.</summary>
public enum ProductType
{
    PremiumConsumable = 0,
    PremiumNonConsumable = 1,
    PremiumSubscription = 2,
    NonPremium = 3,
    Free = 4,
}

[GuidReferenceable(typeof(IProductData))]
public abstract class BaseProductData : IProductData, IVantorStaticData
{
    protected BaseProductData() { }

    protected BaseProductData(
        string id,
        string dataName,
        bool isActive,
        string rewardId,
        ProductType productType,
        bool isFeatured
    )
    {
        this.id = id;
        this.dataName = dataName;
        this.isActive = isActive;
        this.rewardId = rewardId;
        this.productType = productType;
        this.isFeatured = isFeatured;
    }

    protected BaseProductData(BaseProductData other)
        : this(NewId.Text(), other.dataName, other.isActive, other.rewardId, other.productType, other.isFeatured)
    {
        platformProductIds = other.platformProductIds;
        currencyId = other.currencyId;
    }

    [field: CSVDataProviderProperty("Product"), FlatBufferProviderProperty]
    public string id { get; set; } = NewId.Text();

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool isActive { get; set; }

    [field: CSVDataProviderProperty("Reward"), FlatBufferProviderProperty, GuidReference(typeof(IRewardData))]
    public string rewardId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public ProductType productType { get; set; }

    [field: CSVDataProviderProperty(defaultValue: "false"), FlatBufferProviderProperty]
    public bool isFeatured { get; set; }

    public virtual bool isPremium => productType is not (ProductType.NonPremium or ProductType.Free);

    public virtual bool isContentSpecific => false;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public PlatformProductId[]? platformProductIds { get; set; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string currencyId { get; set; } = "";

    public ISavedData CreateSavedData() => throw new NotImplementedException("The content's saved record keeps what was bought.");

    public abstract IProduct CreateProduct(IDataManager dataManager, ITimerService timerService, IUserData userData);

    public PlatformProductId? GetPlatformProductId(RuntimePlatform targetPlatform) =>
        platformProductIds?.FirstOrDefault(listed => listed.runtimePlatform == targetPlatform);
}

/// <summary>Something that the store sells.</summary>
public interface IProductData : IStaticData
{
    /// <summary>Only active products are on sale.</summary>
    bool isActive { get; }

    ProductType productType { get; }

    /// <summary>Whether it costs pocket money.</summary>
    bool isPremium { get; }

    bool isFeatured { get; }

    /// <summary>The product's ids in the platforms' stores; null for a product that costs a currency of the game.</summary>
    PlatformProductId[]? platformProductIds { get; }

    /// <summary>The currency that pays for it; empty for pocket money.</summary>
    string currencyId { get; }

    string rewardId { get; }

    IProduct CreateProduct(IDataManager dataManager, ITimerService timerService, IUserData userData);

    PlatformProductId? GetPlatformProductId(RuntimePlatform targetPlatform);
}

/// <summary>A product as it is on sale in the running game.</summary>
public interface IProduct
{
    IProductData productData { get; }

    /// <summary>The price in the record's currency at a time in Unix milliseconds.</summary>
    double GetCost(long timestamp);
}
