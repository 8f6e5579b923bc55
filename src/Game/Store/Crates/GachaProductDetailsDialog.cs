using Tessaro.Engine;

namespace Vantor;

/// <summary>Shows what a crate may hold, leads to its odds, and sells it.</summary>
public class GachaProductDetailsDialog : ProductDetailsDialog
{
    [Authored]
    private Label gachaTitle = null!;

    [Authored]
    private Sprite gachaIcon = null!;

    [Authored]
    private Sprite background = null!;

    [Authored]
    private Sprite frame = null!;

    /// <summary>Along the edges of the background. Only a crate with looks of its own shows them.</summary>
    [Authored]
    private Sprite[] backgroundEdges = [];

    [Authored]
    private CrateContentsRow cardSlots = null!;

    [Authored]
    private CrateContentsRow currencyContainer = null!;

    /// <summary>Where the cards stand if the crate shows no currency.</summary>
    [Authored]
    private Transform? placeOfCardsAlone;

    [Authored]
    private TzoButton closeButton = null!;

    [Authored]
    private TzoButton gachaInfoButton = null!;

    [Authored]
    private TzoButton purchaseButton = null!;

    [Authored]
    private PriceTag priceTag = null!;

    private IProductData productData = null!;
    private CrateContents contents = null!;
    private bool isBought;

    public event Action? onCratePurchased;

    public void Init(IProductData productData, ScreenServices services)
    {
        Init(services);
        (this.productData, contents) = (productData, new CrateContents(productData, services));
        InitDisplay();
        InitCardViews();
        InitCurrencyContentViews();
        closeButton.onClick += HandleClosePress;
        gachaInfoButton.onClick += HandleGachaInfoPress;
        purchaseButton.onClick += HandlePurchasePress;
        if (!productData.isPremium)
            purchaseButton.onDisabledClick += () => services.RefusePrice(purchaseButton, productData.currencyId);
    }

    /// <summary>A price in eggs can always be clicked: a player who has too few is shown where to get more.</summary>
    protected void UpdatePurchaseButtonState()
    {
        if (blockCloseButton || isBought)
            return;

        priceTag.Show(productData, services);
        var canTap = productData.currencyId == CurrencyIds.Eggs || services.purchaseManager.CanPurchaseProduct(productData);
        if (purchaseButton.isEnabled != canTap)
            purchaseButton.SetEnabled(canTap);
    }

    private void InitDisplay()
    {
        var viewData = services.viewDataManager.OfProduct(productData.id)!;
        gachaTitle.Text =
            productData.isPremium && services.purchaseManager.IsProductDataValid(productData)
                ? services.purchaseManager.GetPremiumProductName(productData)
                : viewData.localizedName;
        var looks = viewData as GachaProductViewData;
        gachaIcon.Picture = looks?.dialogSprite ?? viewData.productIcon ?? gachaIcon.Picture;
        background.Picture = viewData.backgroundSprite ?? background.Picture;
        if (looks is { applyCustomDialogData: true })
            ApplyCustomLooks(looks);
        UpdatePurchaseButtonState();
    }

    private void ApplyCustomLooks(GachaProductViewData looks)
    {
        frame.Picture = looks.dialogFrame ?? frame.Picture;
        background.Colour = looks.dialogBackgroundColor ?? background.Colour;
        gachaTitle.Colour = looks.dialogTitleColor ?? gachaTitle.Colour;
        foreach (var edge in backgroundEdges)
            (edge.Picture, edge.Object.IsActiveSelf) = (looks.dialogDarkenSprite, looks.dialogDarkenSprite is not null);
    }

    /// <summary>Only cards that an item of the crate names have an amount to show.</summary>
    private void InitCardViews()
    {
        var most = contents.GetMaxCurrencyValues();
        cardSlots.Fill(Array.FindAll(contents.HighlightedCards, most.ContainsKey), id =>
        {
            var card = lifetime.AddCard(services, id, cardSlots.Transform);
            card.InitAsHighlightedGachaContent(most[id], id, services);
            card.FlattenOntoLayerable(_layerableElements);
            return card;
        });
    }

    private void InitCurrencyContentViews()
    {
        var entries = contents.AddCurrencyEntries(lifetime, currencyContainer);
        if (entries.Count == 0 && placeOfCardsAlone is not null)
            cardSlots.Transform.Offset = placeOfCardsAlone.Offset;
        foreach (var entry in entries)
            StackChild(entry);
    }

    private void HandlePurchasePress()
    {
        if (!isBought)
            Purchase(productData, purchaseButton, HandleRewardResult);
    }

    /// <param name="results">Null for pocket money: that crate comes by the inbox.</param>
    private void HandleRewardResult(RewardResult[]? results)
    {
        isBought = true;
        onCratePurchased?.Invoke();
        HandleClosePress();
        if (results is not null)
            services.rewardAnimationManager.AnimateGachaCollect(productData.rewardId, results, RewardResult.none, true, null);
    }

    private void HandleGachaInfoPress() => GachaProductOddsDialog.Show(contents.Crate, lifetime, services);
}

[Authored]
public sealed class GachaProductDetailsDialogData : ViewDataTemplate, IDialogViewData;
