using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Fills the screen with one offer and sells it. It closes by itself when the offer runs out.</summary>
public sealed partial class OffersProductDetailsDialog : ProductDetailsDialog
{
    [Authored]
    private Sprite[] tintables = [];

    [Authored]
    private Label productName = null!;

    [Authored]
    private Label saleText = null!;

    [Authored]
    private SceneObject timerBar = null!;

    [Authored]
    private Label dealsEndsInText = null!;

    [Authored]
    private Label timerText = null!;

    [Authored]
    private SceneObject discountBadgeParent = null!;

    [Authored]
    private Label discountBadgeLineA = null!;

    [Authored]
    private Label discountBadgeLineB = null!;

    [Authored]
    private SceneObject saleBar = null!;

    [Authored]
    private Label saleDiscountText = null!;

    [Authored]
    private CurrencyDataInfo eggsDataInfo = null!;

    [Authored]
    private AddCurrencyButton eggsAddButton = null!;

    [Authored]
    private TzoButton backButton = null!;

    [Authored]
    private TzoButton buyButton = null!;

    /// <summary>Takes the clicks that aren't meant for the price.</summary>
    [Authored]
    private SceneObject priceCover = null!;

    [Authored]
    private PriceTag priceTag = null!;

    [Authored]
    private Label connectionLabel = null!;

    private BaseOffer offer = null!;
    private bool closing;

    public event Action? OnRewardReceived;

    private BaseOfferData Record => offer.offerData;

    /// <summary>A purchase is all that keeps the dialog from closing.</summary>
    private bool pendingPurchase => blockCloseButton;

    public void Init(BaseOffer offer, ScreenServices services)
    {
        Init(services);
        this.offer = offer;
        ShowTexts();
        ShowRewards();
        ShowEggs();
        ShowPrice();
        lifetime.Follow(services.purchaseManager, nameof(IPurchaseManager.onStoreOpened), ShowPrice);
        services.purchaseManager.RetryOpeningStore();
        offer.Tint(tintables);

        timerBar.IsActiveSelf = Record.showTimer;
        lifetime.CountDown(timerText, () => offer.timeLeft, toMinExpression: false);
        lifetime.Every(0.1f, CloseIfOver);
        backButton.onClick += HandleClosePress;
        buyButton.onClick += HandlePurchasePress;
        ComeToFront();
        onClosePress += () => closing = true;
    }

    /// <summary>It appears and goes at once.</summary>
    public override IEnumerator TransitionIn()
    {
        yield break;
    }

    public override IEnumerator TransitionOut()
    {
        yield break;
    }

    /// <summary>The price stands on the side where the mouse isn't.</summary>
    public override void ComeToFront()
    {
        var hand = Stage.Get<Screen>().Camera.ToWorld(Stage.Get<Input>().PointerPosition);
        if (!buyButton.Transform.WorldBounds.Contains(hand) || Stage.Get<QuickClicks>().Aim == buyButton)
            return;

        foreach (var part in new[] { buyButton.Transform, discountBadgeParent.Transform })
            part.Offset = part.Offset with { X = -part.Offset.X };
    }

    /// <summary>For a window that came by itself: a hand on its way to something else has time to notice the price.</summary>
    public IEnumerator CoverPrice()
    {
        priceCover.IsActiveSelf = true;
        yield return null; // now it is seen, however long it took to make
        yield return new RealSeconds(0.5f);
        priceCover.IsActiveSelf = false;
    }

    public void HandlePurchasePress()
    {
        if (!closing && offer.IsStillValid())
            Purchase(Record, buyButton, HandleRewardResult);
    }

    protected override void HandlePurchaseFailed(IProductData product, string error)
    {
        offer.pendingExpiredTransaction = false;
        base.HandlePurchaseFailed(product, error);
    }

    private void HandleRewardResult(RewardResult[]? rewards)
    {
        if (rewards is not null)
            services.rewardAnimationManager.AnimateRewardsCollect(rewards, buyButton.Transform, delayBetweenSequences: false);
        OnRewardReceived?.Invoke();
        HandleClosePress();
    }

    private void CloseIfOver()
    {
        if (closing || offer.IsStillValid())
            return;

        if (!pendingPurchase)
        {
            HandleClosePress();
            return;
        }

        offer.pendingExpiredTransaction = true;
        Object.IsActiveSelf = false; // it still has to hear how the purchase ends
    }

    private void ShowRewards()
    {
        if (Record.offerType == OfferType.CharacterOffer)
            ShowCharacter(offer.Bundle(services).rewards);
        else if (Record.offerType == OfferType.BundleOffer)
            ShowBundle();
        else
            ShowPictureOnly();
    }

    private void ShowTexts()
    {
        var data = services.viewDataManager.Get<OffersProductDetailsDialogData>();
        (saleText.Text, dealsEndsInText.Text) = (data.saleText, data.dealEndsInText);
        (saleBar.IsActiveSelf, saleDiscountText.Text) = (false, ""); // the badge names the discount
        productName.Text = new LocalizableString(Record.nameLocId);

        discountBadgeParent.IsActiveSelf = Record is { discountBadgeLineALocId.Length: > 0, discountBadgeLineBLocId.Length: > 0 };
        if (!discountBadgeParent.IsActiveSelf)
            return;

        discountBadgeLineA.Text = new LocalizableString(Record.discountBadgeLineALocId);
        discountBadgeLineB.Text = new LocalizableString(Record.discountBadgeLineBLocId);
    }

    private void ShowEggs()
    {
        var eggs = CurrencyIds.Eggs;
        var wallet = services.currencyManager.GetCurrencyConnector(eggs);
        eggsDataInfo.Object.IsActiveSelf = !Record.isPremium;
        eggsDataInfo.UpdateCurrencyAmount(wallet.Amount);
        lifetime.Follow(wallet, nameof(wallet.onViewCurrencyChanged), () => eggsDataInfo.UpdateCurrencyAmount(wallet.Amount));
        eggsAddButton.onPress += () =>
        {
            HandleClosePress();
            services.screenController.ShowScreen(ScreenId.Store);
        };
    }

    private void ShowPrice()
    {
        priceTag.Show(Record, services);
        var isSold = !Record.isPremium || services.purchaseManager.IsProductDataValid(Record);
        priceTag.Object.IsActiveSelf = isSold;
        connectionLabel.Text = services.shared.localizedNotConnected;
        connectionLabel.Object.IsActiveSelf = !isSold;
        buyButton.SetEnabled(!Record.isPremium || (isSold && services.purchaseManager.CanPurchaseProduct(Record)));
    }
}

[Authored]
public sealed class OffersProductDetailsDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored("dealEndsInLocId")]
    public LocalizableString dealEndsInText { get; private set; } = null!;

    [Authored("guaranteedTextLocId")]
    public LocalizableString guaranteedText { get; private set; } = null!;

    [Authored("saleTextLocId")]
    public LocalizableString saleText { get; private set; } = null!;
}
