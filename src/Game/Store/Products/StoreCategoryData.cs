using Tessaro.Core;

namespace Vantor;

/// <summary>A section of the store.</summary>
[DataProviderGenerator("StoreCategoryData", automap: true)]
[GuidReferenceable(typeof(IStoreCategoryData))]
public sealed class StoreCategoryData : IStoreCategoryData, IVantorStaticData
{
    public const string OffersAssetName = "Offers";

    public StoreCategoryData() { }

    public StoreCategoryData(StoreCategoryData other)
    {
        id = NewId.Text();
        dataName = other.dataName;
        assetName = other.assetName;
        isActive = other.isActive;
        priority = other.priority;
        productIds = other.productIds;
        requiresAutomation = other.requiresAutomation;
    }

    [field: CSVDataProviderProperty("StoreCategory"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string? assetName { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool isActive { get; set; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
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
