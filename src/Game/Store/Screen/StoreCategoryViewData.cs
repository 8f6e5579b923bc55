using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The texts and the template of a section of the store.</summary>
public sealed class StoreCategoryViewData : IDynamicViewData
{
    public const string STORE_CATEGORY_PREFAB_PATH = "Prefabs/Store/StoreCategory.prefab";
    public const string OFFERS_CATEGORY_PREFAB_PATH = "Prefabs/Store/HighlightedOfferStoreCategory.prefab";
    public const string BUY_CARDS_CATEGORY_PREFAB_PATH = "Prefabs/Store/BuyCardsStoreCategory.prefab";
    public const string STORE_CATEGORY = "StoreCategory";
    public const string WELFARE_REQS = "RequirementsNotMet";

    private AssetReferencePrefab viewRef = new();
    private LocalizableString categoryTitleLocId = null!;
    private LocalizableString categoryDoesNotMeetRequirementsLocId = null!;

    public string id { get; private set; } = "";

    public string assetName { get; private set; } = "";

    /// <summary>
    /// Keeps the value that was asked for. Otherwise the manager wouldn't recognise this data, and would make it anew in
    /// every season.
    /// </summary>
    public bool isEvent { get; private set; }

    public string localizedCategoryName => categoryTitleLocId;

    public string localizedCategoryDoesNotMeetRequirements => categoryDoesNotMeetRequirementsLocId;

    public AssetReferencePrefab GetAssetReference() => viewRef;

    public void Populate(IVantorStaticData data, IAssetManager assetManager, bool overrideInEvent) =>
        Populate(data.id, data.assetName ?? "", assetManager, overrideInEvent);

    public void Populate(string dataId, string assetName, IAssetManager assetManager, bool overrideInEvent)
    {
        (id, this.assetName, isEvent) = (dataId, assetName, overrideInEvent);
        categoryTitleLocId = new($"{STORE_CATEGORY}.{id}");
        categoryDoesNotMeetRequirementsLocId = new($"{STORE_CATEGORY}.{id}.{WELFARE_REQS}");
        var path = assetName switch
        {
            StoreCategoryData.OffersAssetName => OFFERS_CATEGORY_PREFAB_PATH,
            "Cards" => BUY_CARDS_CATEGORY_PREFAB_PATH,
            _ => STORE_CATEGORY_PREFAB_PATH,
        };
        viewRef = DynamicViewDataUtilities.SetAssetReferencePrefab(
            assetManager,
            assetName,
            path,
            $"Assets/AssetBundles/_Global/{STORE_CATEGORY_PREFAB_PATH}",
            isOptional: false,
            overrideInEvent
        );
    }
}
