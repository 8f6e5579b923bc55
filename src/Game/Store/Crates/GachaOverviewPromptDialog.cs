using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Shows the first item of each of a crate's slots, and sells the crate for the price in its record.</summary>
public sealed class GachaOverviewPromptDialog : ProductDetailsDialog
{
    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private TzoButton backButton = null!;

    [Authored]
    private TzoButton buyButton = null!;

    [Authored]
    private PriceTag priceTag = null!;

    [Authored]
    private Transform gachaInfoViewContainer = null!;

    [Authored]
    private CustomScroller rarityRewardsScroller = null!;

    [Authored]
    private AdvancedLayoutGroup rarityRewardsLayoutGroup = null!;

    [Authored]
    private CustomScroller currencyRewardsScroller = null!;

    [Authored]
    private AdvancedLayoutGroup currencyRewardsLayoutGroup = null!;

    private PurchasedGachaRewardData crate = null!;

    /// <summary>The store's product that sells this crate at this price. The server charges for nothing else.</summary>
    private IProductData? product;

    /// <summary>It asks to be closed. The subscriber removes it.</summary>
    public event Action? onClosedDialog;

    /// <summary>The crate is paid for: its id, its results and its bonus. The subscriber removes the dialog and shows them.</summary>
    public event Action<string, RewardResult[], RewardResult>? onGachaFlowBegin;

    public void Init(PurchasedGachaRewardData crate, ScreenServices services)
    {
        Init(services);
        this.crate = crate;
        product = Array
            .Find(services.purchaseManager.GetAllProducts<NonPremiumProductData>(activeOnly: true), SellsCrate)
            ?.productData;
        titleLabel.Text = product is null ? "" : services.viewDataManager.OfProduct(product.id)!.localizedName;
        priceTag.Show($"{crate.amount}", services.viewDataManager.OfCurrency(crate.currencyId));
        buyButton.SetEnabled(product is not null);
        if (services.viewDataManager.Get<GachaInfoViewData>(data => data.currencyId == crate.currencyId) is { } info)
            Add<GachaInfoView>(info, gachaInfoViewContainer).Init(info);
        DisplaySlots();

        onClosePress += () => onClosedDialog?.Invoke();
        backButton.onClick += HandleClosePress;
        buyButton.onClick += HandleBuyPress;
    }

    private bool SellsCrate(IProduct offered) =>
        offered.productData.rewardId == crate.id
        && offered.productData.currencyId == crate.currencyId
        && offered.GetCost(0) == crate.amount;

    private void DisplaySlots()
    {
        foreach (var item in crate.gachaSlots.SelectMany(slot => slot.gachaItems.Take(1)))
            DisplaySlotItems(services.dataManager.GetData<IRewardData>(item.rewardId));

        rarityRewardsLayoutGroup.ForceUpdateContents();
        currencyRewardsLayoutGroup.ForceUpdateContents();
        rarityRewardsScroller.Init(rarityRewardsLayoutGroup, services.globalUpdateManager);
        currencyRewardsScroller.Init(currencyRewardsLayoutGroup, services.globalUpdateManager);
    }

    /// <summary>An amount that follows the player's income has no range to show.</summary>
    private void DisplaySlotItems(IRewardData reward)
    {
        var views = services.viewDataManager;
        if (reward is RarityCurrencyRewardData cards)
            DisplayRewardCards(isCard: true).InitAsCardReward(views.OfRarity(cards.rarityId), cards);
        else if (reward is CurrencyRewardData named && services.currencyManager.FindCard(named.currencyId) is { } card)
            DisplayRewardCards(isCard: true).InitAsCardReward(views.OfRarity(card), named);
        else if (reward is CurrencyRewardData range)
            DisplayRewardCards(isCard: false).InitAsCurrencyReward(views.OfCurrency(range.currencyId), range);
    }

    /// <summary>Adds an empty entry to the row of the cards or to that of the currencies.</summary>
    private GachaSlotView DisplayRewardCards(bool isCard) =>
        isCard
            ? Add<GachaSlotView>(services.viewDataManager.Get<GachaSlotViewData>(), rarityRewardsLayoutGroup.Transform)
            : Add<GachaSlotView>(services.viewDataManager.Get<GachaCurrencySlotViewData>(), currencyRewardsLayoutGroup.Transform);

    private T Add<T>(IViewData data, Transform parent)
        where T : ViewTemplate
    {
        var view = lifetime.AddView<T>(services.viewManager, data, parent);
        StackChild(view);
        return view;
    }

    private void HandleBuyPress()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.GACHA_CLICK);
        Purchase(product!, buyButton, HandleOpenedGacha);
    }

    private void HandleOpenedGacha(RewardResult[]? results)
    {
        buyButton.Disable();
        onGachaFlowBegin?.Invoke(crate.id, results ?? [], RewardResult.none);
    }
}

[Authored]
public sealed class GachaOverviewPromptDialogData : ViewDataTemplate, IDialogViewData;

/// <summary>The head of a crate's overview, one for each currency that such crates cost.</summary>
[Authored, ListedViewData]
public sealed class GachaInfoViewData : ViewDataTemplate
{
    [Authored]
    private AssetReferenceSprite _sprite = null!;

    [Authored]
    private LocalizableString nameLocId = null!;

    [Authored]
    public string currencyId { get; private set; } = null!;

    public Picture? sprite => _sprite.asset;

    public string localizedName => nameLocId.GetLocalized();
}

/// <summary>Says what a crate is paid with.</summary>
public sealed class GachaInfoView : ViewTemplate
{
    [Authored]
    private Sprite iconSprite = null!;

    [Authored]
    private Label titleLabel = null!;

    public void Init(GachaInfoViewData viewData) =>
        (iconSprite.Picture, titleLabel.Text) = (viewData.sprite, viewData.localizedName);
}

[Authored]
public sealed class GachaCurrencySlotViewData : ViewDataTemplate;

/// <summary>One slot of a crate: what it can hold, and its smallest and largest amount.</summary>
public sealed class GachaSlotView : ViewTemplate
{
    [Authored]
    private Label rarityLabel = null!;

    [Authored]
    private Label amountLabel = null!;

    [Authored]
    private Sprite entitySprite = null!;

    public void InitAsCardReward(RarityViewData slotViewData, IRangeRewardData currency)
    {
        entitySprite.Picture = slotViewData.panelBGSprite;
        (rarityLabel.Text, rarityLabel.Colour) = (slotViewData.rarityNameLocId, slotViewData.rarityBgColor);
        amountLabel.Text = Range(currency.min, currency.max);
    }

    public void InitAsCurrencyReward(CurrencyViewData currencyViewData, CurrencyRewardData rewardData)
    {
        rarityLabel.Object.IsActiveSelf = false;
        entitySprite.Picture = currencyViewData.sprite;
        entitySprite.Transform.Size = new(entitySprite.Transform.Size.X);
        amountLabel.Text = Range(rewardData.min, rewardData.max);
    }

    private static string Range(double min, double max) => min == max ? $"{max}" : $"{min}-{max}";
}

[Authored]
public sealed class GachaSlotViewData : ViewDataTemplate;
