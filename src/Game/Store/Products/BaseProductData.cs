using Tessaro.Core;

namespace Vantor;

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
