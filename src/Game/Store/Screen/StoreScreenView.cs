using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The store: one list of categories under an awning.</summary>
public sealed partial class StoreScreenView : LivingComponent, IScreenView
{
    private const string EggCategory = "Egg";

    private readonly List<StoreCategoryView> storeCategoryViews = [];

    [Authored]
    private CustomScroller scroller = null!;

    [Authored]
    private AdvancedLayoutGroup layoutGroup = null!;

    [Authored]
    private Label titleLabel = null!;

    [Authored, Layer]
    private int productElementsLayer;

    [Authored, Layer]
    private int productTextLayer;

    [Authored]
    private Transform crystalWallet = null!;

    [Authored]
    private Sprite crystalBGEnclosurePanel = null!;

    [Authored]
    private Sprite crystalBGPanel = null!;

    [Authored]
    private Label crystalAmountLabel = null!;

    private ScreenServices services = null!;

    /// <summary>Raised during <see cref="Init"/>, like the next one.</summary>
    public event Action<TimerGachaProductView>? onTimerGachaInit;

    public event Action<CrystalCrateProductView>? onCrystalCrateInit;

    public SceneObject gameObject => Object;

    public bool isHidden => !Object.IsActive;

    public IReadOnlyList<StoreCategoryView> categories => storeCategoryViews;

    public void Init(VantorContent content, ScreenServices services)
    {
        this.services = services;
        titleLabel.Text = services.viewDataManager.Get<StoreScreenViewData>().localizedTitle;
        foreach (
            var category in services
                .dataManager.GetAllData<IStoreCategoryData>()
                .Where(data => data.isActive)
                .OrderBy(data => data.priority)
        )
            AddCategory(category, content);
        layoutGroup.ForceUpdateContents();
        scroller.Init(layoutGroup, services.globalUpdateManager);
        ConfigureCrystalWallet(content);
        lifetime.Follow(services.purchaseManager, nameof(IPurchaseManager.onStoreOpened), UpdateAvailability);
    }

    public void Show()
    {
        services.purchaseManager.RetryOpeningStore();
        Object.IsActiveSelf = true;
        RefreshCategoryViews();
    }

    public void Hide()
    {
        scroller.UnlockAndStopScrolling();
        Object.IsActiveSelf = false;
    }

    public void RefreshCategoryViews()
    {
        foreach (var category in storeCategoryViews)
            category.Show();
        layoutGroup.ForceUpdateContents();
    }

    public ProductView? FindProductView(string productId) =>
        storeCategoryViews.Select(category => category.FindProductView(productId)).FirstOrDefault(tile => tile is not null);

    public void AutoScrollToProduct(string productId, AutoScrollParameters parameters, Action? onComplete) =>
        AutoScrollTo(FindProductView(productId), parameters, onComplete);

    /// <param name="categoryId">The category's asset name.</param>
    public void AutoScrollToCategory(string? categoryId, AutoScrollParameters parameters, Action? onComplete) =>
        AutoScrollTo(
            storeCategoryViews.Find(category => category.viewData.assetName == categoryId && !category.isCorralled),
            parameters,
            onComplete
        );

    private void UpdateAvailability()
    {
        foreach (var category in storeCategoryViews)
            category.UpdateProductAvailability();
    }

    private void AutoScrollTo(Component? target, AutoScrollParameters parameters, Action? onComplete)
    {
        if (target is null)
            onComplete?.Invoke();
        else
            scroller.AutoScrollTo(target.Transform, parameters, onComplete, onSkip: onComplete);
    }

    private void AddCategory(IStoreCategoryData data, VantorContent content)
    {
        var viewData = services.viewDataManager.GetOrCreate<StoreCategoryViewData, StoreCategoryData>(
            data.id,
            overrideInEvent: true
        );
        var category = lifetime.AddView<StoreCategoryView>(services.viewManager, viewData, layoutGroup.Transform);
        category.onTimerGachaInit += onTimerGachaInit;
        category.onCrystalCrateInit += onCrystalCrateInit;
        category.onToggleCorral += layoutGroup.ForceUpdateContents;
        category.onResized += layoutGroup.ForceUpdateContents;
        if (category is HighlightedOffersStoreCategoryView offers)
            offers.onPurchase += RefreshCategoryViews;
        category.Init(productElementsLayer, productTextLayer, viewData, data, content, services);
        category.Load();
        category.UpdateProductAvailability();
        storeCategoryViews.Add(category);
        lifetime.Corral(services.corralManager, category);
        if (viewData.assetName == EggCategory)
            AddFreeEggsButton();
    }

    /// <summary>At the fair the currency bar has no room for crystals.</summary>
    private void ConfigureCrystalWallet(VantorContent content)
    {
        crystalWallet.Object.IsActiveSelf = content.vantorContentData.isEvent && services.IsFeatureEnabled(FeatureName.SellCards);
        if (!crystalWallet.Object.IsActiveSelf)
            return;

        if (services.viewDataManager.TryGet<SharedTintViewData>() is { } tints)
            (crystalBGEnclosurePanel.Colour, crystalBGPanel.Colour) = (tints.tintHudBar, tints.tintHudCurrencyBackground);

        var crystals = services.currencyManager.GetCurrencyConnector(CurrencyIds.Crystals);
        lifetime.Follow(crystals, nameof(crystals.onViewCurrencyChanged), ShowCrystals);
        ShowCrystals();

        void ShowCrystals() => crystalAmountLabel.ShowCrystals(crystals.Amount);
    }
}

[Authored]
public sealed class StoreScreenViewData : ViewDataTemplate
{
    [Authored("titleLoc")]
    public LocalizableString localizedTitle { get; private set; } = null!;
}
