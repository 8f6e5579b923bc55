using Tessaro.Engine;

namespace Vantor;

/// <summary>The plain dialog for a crate: its picture, a few words, and its price or "FREE".</summary>
public sealed class GachaCrateProductDetailsDialog : ProductDetailsDialog
{
    [Authored]
    private Label nameLabel = null!;

    [Authored]
    private Label additionalTitle = null!;

    [Authored]
    private Label description = null!;

    [Authored]
    private Sprite background = null!;

    [Authored]
    private Sprite productSpriteRenderer = null!;

    [Authored]
    private TzoButton gachaButton = null!;

    [Authored]
    private Sprite gachaInfoIcon = null!;

    [Authored]
    private TzoButton backButton = null!;

    [Authored]
    private TzoButton redeemButton = null!;

    [Authored]
    private Label buyLabel = null!;

    [Authored]
    private PriceTag priceTag = null!;

    [Authored]
    private Label freeLabel = null!;

    private IProductData productData = null!;

    private bool IsFree => productData.productType == ProductType.Free;

    /// <summary>The server gives the free crate only when its time has come, and its tile knows when that is.</summary>
    private TimerGachaProductView? FreeCrate => services.screenController.timerGachaProductView;

    public void Init(IProductData productData, ScreenServices services)
    {
        Init(services);
        this.productData = productData;
        InitDisplay((GachaProductViewData)services.viewDataManager.OfProduct(productData.id)!);
        InitPrice();
        var crate = new CrateContents(productData, services).Crate;
        gachaButton.onClick += () => GachaProductOddsDialog.Show(crate, lifetime, services);
        backButton.onClick += HandleClosePress;
        redeemButton.onClick += HandlePurchasePress;
        redeemButton.onDisabledClick += () => FreeCrate?.ExplainWait(redeemButton.Object);
    }

    private void InitDisplay(GachaProductViewData viewData)
    {
        nameLabel.Text = viewData.localizedName;
        additionalTitle.Text = viewData.localizedAdditionalTitle;
        description.Text = viewData.localizedDescription;
        productSpriteRenderer.Picture = viewData.productIcon ?? viewData.dialogSprite;
        background.Picture = viewData.backgroundSprite ?? background.Picture;
        gachaInfoIcon.Picture = services.viewDataManager.Get<GachaCrateProductDetailsDialogData>().gachaInfoIcon;
    }

    private void InitPrice()
    {
        priceTag.Show(productData, services);
        priceTag.Object.IsActiveSelf = buyLabel.Object.IsActiveSelf = !IsFree;
        freeLabel.Object.IsActiveSelf = IsFree;
        redeemButton.SetEnabled(!IsFree || FreeCrate is { CanOpen: true });
    }

    private void HandlePurchasePress()
    {
        if (!IsFree)
        {
            Purchase(productData, redeemButton, HandleRewardResult);
            return;
        }

        HandleClosePress();
        FreeCrate?.HandleButtonPressed();
    }

    /// <param name="results">Null for pocket money: that crate comes by the inbox.</param>
    private void HandleRewardResult(RewardResult[]? results)
    {
        redeemButton.Disable();
        HandleClosePress();
        if (results is not null)
            services.screenController.HandlePurchasedGachaFlowBegin(productData.rewardId, results);
    }
}

[Authored]
public sealed class GachaCrateProductDetailsDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private AssetReferenceSprite moreInfoIcon = null!;

    public Picture? gachaInfoIcon => moreInfoIcon.asset;
}
