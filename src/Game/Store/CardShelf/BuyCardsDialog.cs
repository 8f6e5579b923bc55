using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Sells copies of one card, each dearer than the last.</summary>
public sealed class BuyCardsDialog : ClosableDialog
{
    private static readonly LocalizableString NextLevel = new("CardShelf.nextLevel");
    private static readonly LocalizableString Finished = new("CardShelf.finished");

    [Authored]
    private Transform cardContainer = null!;

    [Authored]
    private TzoButton purchaseButton = null!;

    [Authored]
    private TzoButton closeButton = null!;

    [Authored]
    private PriceTag priceTag = null!;

    /// <summary>Vesk says why the button is off, or what copies are good for.</summary>
    [Authored]
    private Label advice = null!;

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
    private bool CanBuy =>
        Store.purchasableCardIds.Contains(cardId)
        && services.currencyManager.HasCurrencyAmount(inputCurrencyId, Store.GetPrice(cardId));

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
        UpdatePurchaseState();
    }

    private void UpdatePurchaseState()
    {
        var currency = services.viewDataManager.OfCurrency(inputCurrencyId);
        priceTag.Show($"{Store.GetPrice(cardId)}", currency);
        purchaseButton.SetEnabled(CanBuy);
        advice.Text = CanBuy ? PraiseNextLevel() : StoreFlows.TooLittle.FormatLocalized(currency.localizedName);
    }

    private string PraiseNextLevel()
    {
        var card = services.currencyManager.GetVantorCurrency(cardId);
        if (card.isMaxLevel)
            return Finished;

        var bonus = card.MainModifier();
        return NextLevel.FormatLocalized(
            card.shownLevel + 1,
            card.GetUpgradeRequirement(cardId),
            card.GetUpgradeRequirement(CurrencyIds.Beer),
            services.shared.GetLocalizedPowerLoc(bonus.modifierCategory),
            ValueStep.Write(bonus, card.currentLevel, services.shared),
            ValueStep.Write(bonus, card.currentLevel + 1, services.shared)
        );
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
