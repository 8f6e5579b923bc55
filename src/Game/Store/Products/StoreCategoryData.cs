using Tessaro.Core;

namespace Vantor;

public interface IStoreCategoryData : IStaticData
{
    bool isActive { get; }

    /// <summary>The store lists low numbers first.</summary>
    int priority { get; }

    string[] productIds { get; }

    /// <summary>Whether it only shows once the player has automated a scheme.</summary>
    bool requiresAutomation { get; }

    bool HasAvailableProducts(IPurchaseManager purchaseManager, IDataManager dataManager);
}

/// <summary>A section of the store.</summary>
[DataProviderGenerator("StoreCategoryData", automap: true)]
[GuidReferenceable(typeof(IStoreCategoryData))]
public sealed class StoreCategoryData : IStoreCategoryData, IVantorStaticData
{
    public const string OffersAssetName = "Offers";

    public StoreCategoryData() { }

    public StoreCategoryData(
        string id,
        string dataName,
        string? assetName,
        bool isActive,
        int priority,
        string[] productIds,
        bool requiresAutomation
    )
    {
        this.id = id;
        this.dataName = dataName;
        this.assetName = assetName;
        this.isActive = isActive;
        this.priority = priority;
        this.productIds = productIds;
        this.requiresAutomation = requiresAutomation;
    }

    public StoreCategoryData(StoreCategoryData other)
        : this(
            NewId.Text(),
            other.dataName,
            other.assetName,
            other.isActive,
            other.priority,
            other.productIds,
            other.requiresAutomation
        ) { }

    [field: CSVDataProviderProperty("StoreCategory"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string? assetName { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool isActive { get; set; }

    [field: CSVDataProviderProperty(atLeast: double.NegativeInfinity), FlatBufferProviderProperty]
    public int priority { get; set; }

    [field: CSVDataProviderProperty("Product"), FlatBufferProviderProperty, GuidReference(typeof(IProductData))]
    public string[] productIds { get; set; } = [];

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool requiresAutomation { get; set; }

    public bool isContentSpecific => false;

    public ISavedData CreateSavedData() => throw new NotImplementedException("A section of the store has no state.");

    public static StoreCategoryData Create() => new() { id = NewId.Text() };

    public bool HasAvailableProducts(IPurchaseManager purchaseManager, IDataManager dataManager) =>
        productIds.Any(productId =>
            assetName == OffersAssetName
            || (
                purchaseManager.GetProductData(productId, activeOnly: true) is { isActive: true } product
                && (!product.isPremium || product.GetPlatformProductId(ApplicationUtilities.platform) is not null)
            )
        );
}
