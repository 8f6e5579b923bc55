using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A section of the store: a title, and the tiles of its products. The list hides it while it is out of sight.</summary>
public class StoreCategoryView : LivingComponent, IView, IHideable, ICorrallable
{
    public const string CRYSTAL_CRATE_COMING_SOON_ID = "CrystalCrate";

    private readonly List<ProductView> tiles = [];

    [Authored]
    private Label nameLabel = null!;

    [Authored]
    private Transform nameContainer = null!;

    [Authored]
    private float spacing = 10;

    [Authored]
    private SceneObject categoryRequirementsNotMetPanel = null!;

    [Authored]
    private Label categoryRequirementsNotMetText = null!;

    private IStoreCategoryData categoryData = null!;

    public event Action<TimerGachaProductView>? onTimerGachaInit;

    public event Action<CrystalCrateProductView>? onCrystalCrateInit;
    public event Action? onToggleCorral;

    /// <summary>It needs more or less room in the list.</summary>
    public event Action? onResized;

    public SceneObject gameObject => Object;

    public StoreCategoryViewData viewData { get; private set; } = null!;

    public bool isHidden { get; private set; }

    public string corralId => viewData.id;

    public CorralType corralType => CorralType.Hides;

    public bool isCorralled { get; private set; }

    /// <summary>The shelf that the tiles stand on.</summary>
    [Authored]
    protected Sprite panelSpriteRenderer { get; private set; } = null!;

    [Authored]
    protected AdvancedLayoutGroup layoutGroup { get; private set; } = null!;

    protected IReadOnlyList<ProductView> products => tiles;

    protected ScreenServices services { get; private set; } = null!;

    protected VantorContent content { get; private set; } = null!;

    protected int productElementsLayer { get; private set; }

    protected int productTextLayer { get; private set; }

    /// <summary>Whether it has a place in the list. Call <see cref="UpdateDisplay"/> when that changes.</summary>
    protected virtual bool IsListed => !isCorralled;

    /// <summary>The room between the title and the tiles.</summary>
    protected virtual float HeaderHeight => 0;

    private bool MeetsRequirement =>
        !categoryData.requiresAutomation
        || content.currentSeason?.businesses.Any(scheme => scheme.businessSavedData.isAutomated) == true;

    public void Init(
        int productElementsLayer,
        int productTextLayer,
        StoreCategoryViewData viewData,
        IStoreCategoryData categoryData,
        VantorContent content,
        ScreenServices services
    )
    {
        (this.productElementsLayer, this.productTextLayer) = (productElementsLayer, productTextLayer);
        (this.viewData, this.categoryData, this.content, this.services) = (viewData, categoryData, content, services);
        nameLabel.Text = viewData.localizedCategoryName;
        if (!categoryData.requiresAutomation)
            return;

        categoryRequirementsNotMetText.Text = viewData.localizedCategoryDoesNotMeetRequirements;
        foreach (var scheme in content.currentSeason!.businesses)
            lifetime.Follow(scheme, nameof(scheme.onAutomate), ShowRequirement); // it may stand beside the store
    }

    public virtual void Load()
    {
        foreach (var id in categoryData.productIds)
        {
            if (services.purchaseManager.GetProductData(id, activeOnly: false) is not { isActive: true } product)
                continue;

            if (FindViewData(product) is { } data)
                AddProductView<ProductView>(lifetime, data, product);
            else
                Log.Warning($"Failed to find corresponding ProductViewData for productData.id: {id}");
        }

        UpdateDisplay();
    }

    public void UpdateProductAvailability()
    {
        var isAvailable = categoryData.HasAvailableProducts(services.purchaseManager, services.dataManager);
        foreach (var tile in tiles)
            tile.UpdateProductAvailability(isAvailable);
    }

    public virtual ProductView? FindProductView(string productId) => tiles.Find(tile => tile.productData.id == productId);

    public virtual void Show()
    {
        isHidden = false;
        UpdatePresence();
    }

    public virtual void Hide()
    {
        isHidden = true;
        UpdatePresence();
    }

    public void ToggleCorral(bool activateCorral)
    {
        isCorralled = activateCorral;
        UpdatePresence();
        onToggleCorral?.Invoke();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (categoryData is not null)
            ShowRequirement();
    }

    /// <summary>Adds a tile at the end, ready to be used.</summary>
    /// <param name="until">When it is removed.</param>
    protected T AddProductView<T>(Lifetime until, ProductViewData data, IProductData product)
        where T : ProductView
    {
        var tile = until.AddView<T>(services.viewManager, data, layoutGroup.Transform);
        tile.onGotoStore += services.screenController.GoToProduct;
        (tile as TimerGachaProductView)?.onInit += onTimerGachaInit;
        (tile as CrystalCrateProductView)?.onInit += onCrystalCrateInit;
        tile.Init(data, product, services);
        until.Layer(services.layerManager, tile, productElementsLayer, productTextLayer);
        tile.InitChildViews();
        tile.UpdateProductAvailability(services.purchaseManager.IsProductDataValid(product));
        tiles.Add(tile);
        until.OnEnd(() => tiles.Remove(tile));
        return tile;
    }

    /// <summary>Lays the tiles out below the title, and takes their height.</summary>
    protected virtual void UpdateDisplay()
    {
        layoutGroup.ForceUpdateContents();
        var above = nameContainer.Size.Y + HeaderHeight;
        layoutGroup.Transform.Offset = layoutGroup.Transform.Offset with { Y = -above - spacing };
        var height = above + layoutGroup.contentRect.Height + 2 * spacing;
        Transform.Size = Transform.Size with { Y = height };
        Object.GetOrAdd<LayoutElement>().Minimum = Transform.Size;
        UpdatePresence();
        onResized?.Invoke();
    }

    private void ShowRequirement() => categoryRequirementsNotMetPanel.IsActiveSelf = !MeetsRequirement;

    private void UpdatePresence()
    {
        Object.GetOrAdd<LayoutElement>().Ignored = !IsListed;
        Object.IsActiveSelf = IsListed && !isHidden;
    }

    /// <summary>The crystal crate is only announced until cards can be burnt.</summary>
    private ProductViewData? FindViewData(IProductData product) =>
        product is IncrementingProductData { needsStove: true } && !services.IsFeatureEnabled(FeatureName.SellCards)
            ? services.viewDataManager.OfProduct(CRYSTAL_CRATE_COMING_SOON_ID) as ComingSoonProductHalfWidthViewData
            : services.viewDataManager.OfProduct(product.id);
}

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
