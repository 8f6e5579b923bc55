using Tessaro.Engine;

namespace Vantor;

/// <summary>Shows the running offers one at a time. Without any it leaves the list.</summary>
public sealed class HighlightedOffersStoreCategoryView : StoreCategoryView
{
    private const string OfferTileId = "CharacterOffer";

    [Authored]
    private SceneObject arrowButtons = null!;

    [Authored]
    private TzoButton previousButton = null!;

    [Authored]
    private TzoButton nextButton = null!;

    [Authored]
    private Transform pageCounterViewParent = null!;

    private PageCounterView pageCounterView = null!;
    private Lifetime tiles = new();
    private bool isRebuilding;

    /// <summary>An offer was bought or has ended, so the list may have to close a gap.</summary>
    public event Action? onPurchase;

    public int displayedProductIndex { get; private set; }

    /// <summary>An offer that runs can always be reached, also while the season hides the category.</summary>
    protected override bool IsListed => products.Count > 0;

    public override void Load()
    {
        pageCounterView = lifetime.AddView<PageCounterView>(services, pageCounterViewParent);
        pageCounterView.Init(services.layerManager, services.viewManager, services.viewDataManager);
        previousButton.onClick += ViewPreviousOffer;
        nextButton.onClick += ViewNextOffer;
        lifetime.Follow(services.offerManager, nameof(OfferManager.onOfferDisabled), Refresh);
        UpdateDisplay(); // the season's offers aren't known yet
    }

    public override ProductView? FindProductView(string productId) => null;

    public override void Show()
    {
        base.Show();
        RefreshValidOffers();
        if (products.Count == 0)
            Hide();
    }

    public void ViewNextOffer() => Turn(1);

    public void ViewPreviousOffer() => Turn(-1);

    private void Turn(int step)
    {
        if (products.Count <= 1)
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.ARROW_CLICK);
        ShowOffer((displayedProductIndex + step + products.Count) % products.Count);
    }

    private void Refresh()
    {
        if (isRebuilding)
            return;

        RefreshValidOffers();
        onPurchase?.Invoke();
    }

    /// <summary>The check may disable offers, and each of those would ask for another rebuild.</summary>
    private void RefreshValidOffers()
    {
        if (isRebuilding)
            return;

        isRebuilding = true;
        services.offerManager.CheckEnabledOffers();
        isRebuilding = false;

        tiles.End();
        tiles = lifetime.Nested();
        foreach (var offer in services.offerManager.enabledOffers)
            AddOfferTile(offer);
        arrowButtons.IsActiveSelf = products.Count > 1;
        pageCounterView.SetPageCount(products.Count);
        ShowOffer(0);
    }

    private void AddOfferTile(BaseOffer offer)
    {
        var data = services.viewDataManager.OfProduct(OfferTileId)!;
        var tile = AddProductView<HighlightedOfferProductView>(tiles, data, offer.offerData);
        tile.onGoToStore += services.screenController.GoToProduct;
        tile.onProductPurchase += Refresh;
        tile.onTimerExpired += Refresh;
    }

    private void ShowOffer(int index)
    {
        displayedProductIndex = index;
        for (var i = 0; i < products.Count; i++)
            products[i].Object.IsActiveSelf = i == index;
        pageCounterView.SetActivePage(index);
        UpdateDisplay();
    }
}
