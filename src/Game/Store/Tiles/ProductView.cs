using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A tile as its category handles it. The methods are called in this order.</summary>
public interface IProductView : IView
{
    ILayerable layerableElements { get; }

    ILayerable layerableText { get; }

    void Init(ProductViewData productViewData, IProductData productData, ScreenServices services);

    /// <summary>Called when the tile is on its layers.</summary>
    void InitChildViews();

    /// <summary>A product that can't be bought shows that there is no connection, in place of its price.</summary>
    void UpdateProductAvailability(bool isAvailable);
}

/// <summary>A tile of the store. Its template leaves out the parts that it has no use for.</summary>
public class ProductView : ViewTemplate, IProductView
{
    private const float PriceIconOffset = 25;

    [Authored]
    private LayerableComponentSet ftueLayerableElements = new();

    /// <summary>The player has bought it.</summary>
    public event Action? onProductPurchase;

    /// <summary>The player wants to see another product, such as the eggs that this one costs.</summary>
    public event Action<string>? onGotoStore;

    [Authored]
    public TzoButton? button { get; private set; }

    public IProductData productData { get; private set; } = null!;

    /// <summary>What a tutorial lifts above its shade.</summary>
    public ILayerable ftueLayerables
    {
        get
        {
            // Rows of rewards are views of their own, and come after the tile was made.
            ftueLayerableElements.AddRange(Object.GetBelow<Graphic>().Except(ftueLayerableElements.GetRenderers()).ToList());
            ftueLayerableElements.SortComponents();
            return ftueLayerableElements;
        }
    }

    [Authored]
    protected Label? productLabel { get; private set; }

    [Authored]
    protected Sprite? productSprite { get; private set; }

    [Authored]
    protected Sprite? frame { get; private set; }

    [Authored]
    protected Sprite? backgroundSprite { get; private set; }

    [Authored]
    protected Sprite? backgroundBarSprite { get; private set; }

    [Authored]
    protected Sprite? bannerSprite { get; private set; }

    [Authored]
    protected Label? bannerLabel { get; private set; }

    [Authored]
    protected Sprite? currencyIcon { get; private set; }

    protected Transform? currencyIconRectTransform => currencyIcon?.Transform;

    [Authored]
    protected Label? currencyLabel { get; private set; }

    [Authored]
    protected Label? connectionLabel { get; private set; }

    [Authored]
    protected Label? buyButtonLabel { get; private set; }

    protected ProductViewData productViewData { get; private set; } = null!;

    protected ScreenServices services { get; private set; } = null!;

    public virtual void Init(ProductViewData productViewData, IProductData productData, ScreenServices services)
    {
        (this.productViewData, this.productData, this.services) = (productViewData, productData, services);
        productLabel?.Text = productViewData.localizedName;
        bannerLabel?.Text = productViewData.localizedBannerText;
        buyButtonLabel?.Text = productViewData.localizedBuyLabel;
        productSprite?.Picture = productViewData.productIcon ?? productSprite.Picture;
        frame?.Picture = productViewData.frame ?? frame.Picture;
        backgroundSprite?.Picture = productViewData.backgroundSprite ?? backgroundSprite.Picture;
        bannerSprite?.Picture = productViewData.bannerSprite ?? bannerSprite.Picture;
        connectionLabel?.Text = services.shared.localizedNotConnected;
        connectionLabel?.Object.IsActiveSelf = false;
    }

    public virtual void InitChildViews() { }

    public virtual void UpdateProductAvailability(bool isAvailable)
    {
        if (isAvailable && productData.isPremium)
            ShowPrice(); // the app store may only just have told it
        currencyIcon?.Object.IsActiveSelf = isAvailable && productData.productType != ProductType.Free;
        currencyLabel?.Object.IsActiveSelf = isAvailable;
        connectionLabel?.Object.IsActiveSelf = !isAvailable;
        buyButtonLabel?.Enabled = isAvailable || connectionLabel is null;
        button?.SetEnabled(isAvailable);
    }

    public static void UpdateButtonContents(Label textLabel, Transform iconRectTransform, float offset, bool rightSide) =>
        iconRectTransform.PlaceBeside(textLabel, rightSide ? offset : -offset);

    /// <summary>Writes today's price on the button, with the icon of its currency. The layout's own icon is that of pocket money.</summary>
    protected void ShowPrice()
    {
        currencyLabel!.Text = services.purchaseManager.GetProductCost(productData);
        if (productData.productType == ProductType.Free)
            return;

        if (productData.productType == ProductType.NonPremium)
            currencyIcon!.Picture = services.viewDataManager.OfCurrency(productData.currencyId).goalIconSprite;
        UpdateButtonContents(currencyLabel, currencyIconRectTransform!, PriceIconOffset, rightSide: false);
    }

    protected void RaiseProductPurchase() => onProductPurchase?.Invoke();

    protected void RaiseGotoStore(string productId) => onGotoStore?.Invoke(productId);
}

/// <summary>The tile, pictures and texts of one product. A picture or text that it doesn't name stays the template's.</summary>
[Authored, ListedViewData]
public class ProductViewData : ViewDataTemplate, IProductViewData, IViewDataOverrider
{
    [Authored]
    private AssetReferenceSprite? _productIcon;

    [Authored]
    private AssetReferenceSprite? _frame;

    [Authored]
    private AssetReferenceSprite? _backgroundSprite;

    [Authored]
    private AssetReferenceSprite? _bannerSprite;

    [Authored]
    private LocalizableString? bannerLocId;

    [Authored]
    private LocalizableString? categoryLocId;

    [Authored]
    private LocalizableString? nameLocId;

    [Authored]
    private LocalizableString? descriptionLocId;

    [Authored]
    private LocalizableString? highlightedCardsTitleLocId;

    [Authored]
    private LocalizableString? buyButtonLocId;

    [Authored]
    private LocalizableString? collectGachaButtonLocId;

    /// <summary>The product's id.</summary>
    [Authored]
    public string id { get; private set; } = null!;

    public Picture? productIcon => _productIcon?.asset;

    public Picture? frame => _frame?.asset;

    public Picture? backgroundSprite => _backgroundSprite?.asset;

    public Picture? bannerSprite => _bannerSprite?.asset;

    public string localizedBannerText => TextOf(bannerLocId);

    public string localizedCategory => TextOf(categoryLocId);

    public string localizedName => TextOf(nameLocId);

    public string localizedDescription => TextOf(descriptionLocId);

    public string localizedHighlightedCardsTitle => TextOf(highlightedCardsTitleLocId);

    public string localizedBuyLabel => TextOf(buyButtonLocId);

    public string localizedCollectGachaLabel => TextOf(collectGachaButtonLocId);

    public bool WillOverrideSelector(IViewData viewData) => viewData is ProductViewData other && other.id == id;

    private static string TextOf(LocalizableString? text) => text?.GetLocalized() ?? "";
}

/// <summary>What dialogs show of a product.</summary>
public interface IProductViewData : IViewData
{
    string id { get; }

    Picture? productIcon { get; }

    Picture? backgroundSprite { get; }

    string localizedName { get; }

    string localizedCategory { get; }

    string localizedDescription { get; }
}
