namespace Vantor;

/// <summary>The store screen, and the ways that lead to something in it.</summary>
public sealed partial class ScreenController
{
    private static readonly AutoScrollParameters ToProduct = AutoScrollParameters.Locking(AutoScrollAlignment.TargetCentered);
    private static readonly AutoScrollParameters ToCategory = ToProduct with
    {
        alignment = AutoScrollAlignment.TargetAlongMaximum,
    };

    /// <summary>Null between two seasons.</summary>
    public StoreScreenView? storeScreen => screens.GetValueOrDefault(ScreenId.Store) as StoreScreenView;

    /// <summary>Leads to the store, with the product's tile in the middle.</summary>
    public void GoToProduct(string productId) => ScrollToStoreItem(productId, switchToStoreScreen: true, ToProduct, null);

    public void ScrollToStoreItem(
        string productId,
        bool switchToStoreScreen,
        AutoScrollParameters parameters,
        Action? onComplete
    ) =>
        ScrollStore(switchToStoreScreen, onComplete, _ =>
            AutoScrollToTarget(ScreenId.Store, new(productId, parameters, onComplete))
        );

    public void ScrollToStoreCategory(
        StoreCategoryViewData category,
        bool switchToStoreScreen,
        AutoScrollParameters parameters,
        Action? onComplete
    ) =>
        ScrollStore(switchToStoreScreen, onComplete, store =>
            store.AutoScrollToCategory(category.assetName, parameters, onComplete)
        );

    private void HandleCurrencyAddButtonPress(StoreCategoryViewData? category)
    {
        if (category is null)
            ShowScreen(ScreenId.Store);
        else
            ScrollToStoreCategory(category, switchToStoreScreen: true, ToCategory, null);
    }

    private void LoadStoreSeason() =>
        AddScreen<StoreScreenView>(ScreenId.Store, services.viewDataManager.Get<StoreScreenViewData>(), seasonLifetime, store =>
        {
            store.onTimerGachaInit += HandleTimerGachaInit;
            store.onCrystalCrateInit += HandleCrystalCrateInit;
            store.Init(content, services);
        });

    private void ScrollStore(bool switchToStoreScreen, Action? onSkipped, Action<StoreScreenView> scroll)
    {
        if (storeScreen is null || (!switchToStoreScreen && currentScreen != ScreenId.Store))
        {
            onSkipped?.Invoke();
            return;
        }

        ShowScreenThen(ScreenId.Store, () =>
        {
            if (storeScreen is { } store)
                scroll(store);
        });
    }
}
