using Tessaro.Engine;

namespace Vantor;

/// <summary>Sells copies of one card, each dearer than the last.</summary>
public sealed class BuyCardsDialog : ClosableDialog
{
    [Authored]
    private Transform cardContainer = null!;

    [Authored]
    private TzoButton purchaseButton = null!;

    [Authored]
    private TzoButton closeButton = null!;

    [Authored]
    private PriceTag priceTag = null!;

    private string cardId = "";
    private string inputCurrencyId = "";

    /// <summary>Another name for <see cref="ClosableDialog.onClosePress"/>.</summary>
    public event Action? onClosedDialog
    {
        add => onClosePress += value;
        remove => onClosePress -= value;
    }

    private PurchaseCardsManager Store => services.purchaseCardsManager;

    /// <summary>The stock may have changed while the dialog is still shrinking.</summary>
    private bool IsOnSale => Store.purchasableCardIds.Contains(cardId);

    private bool CanBuy => IsOnSale && services.currencyManager.HasCurrencyAmount(inputCurrencyId, Store.GetPrice(cardId));

    public void Init(string cardId, string inputCurrencyId, ScreenServices services)
    {
        (this.cardId, this.inputCurrencyId, this.services) = (cardId, inputCurrencyId, services);
        var tile = lifetime.AddCard(services, cardId, cardContainer);
        tile.InitAsPurchasableCard(services.currencyManager.GetVantorCurrency(cardId), services);
        tile.DisableRayCastReceive();
        tile.FlattenOntoLayerable(_layerableElements);

        purchaseButton.onClick += PurchaseButtonOnClicked;
        purchaseButton.onDisabledClick += () => services.RefusePrice(purchaseButton, inputCurrencyId);
        closeButton.onClick += HandleClosePress;
        var wallet = services.currencyManager.GetCurrencyConnector(inputCurrencyId);
        lifetime.Follow(wallet, nameof(wallet.onViewCurrencyChanged), UpdatePurchaseState);
        UpdatePurchaseState();
    }

    private void UpdatePurchaseState()
    {
        if (IsOnSale)
            priceTag.Show($"{Store.GetPrice(cardId)}", services.viewDataManager.OfCurrency(inputCurrencyId));
        purchaseButton.SetEnabled(CanBuy);
    }

    private void PurchaseButtonOnClicked()
    {
        if (!CanBuy)
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.BUY_CUSTOMER);
        Store.PurchaseCard(cardId, inputCurrencyId, Store.GetPrice(cardId), AnimatedPurchaseReward);
        UpdatePurchaseState();
    }

    private void AnimatedPurchaseReward(RewardResult[] rewards) =>
        services.rewardAnimationManager.AnimateRewardsCollect(rewards, purchaseButton.Transform, delayBetweenSequences: false);
}

[Authored]
public sealed class BuyCardsDialogData : ViewDataTemplate, IDialogViewData;
