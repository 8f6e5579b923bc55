using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Shows what a pack of eggs, beer or cash holds, and sells it.</summary>
public class CurrencyProductDetailsDialog : ProductDetailsDialog
{
    private const float HeightOfRisingPrice = 28;

    private static readonly LocalizableString RisingPrice = new("Store.price.rises");

    [Authored]
    private TzoButton backButton = null!;

    [Authored]
    private TzoButton confirmButton = null!;

    [Authored]
    private Label productName = null!;

    [Authored]
    private Sprite background = null!;

    [Authored]
    private Label currencyLabel = null!;

    [Authored]
    private Sprite currencyIcon = null!;

    [Authored]
    private PriceTag priceTag = null!;

    /// <summary>For a price that rises with each purchase.</summary>
    [Authored]
    private Label risingPriceLabel = null!;

    private IProductData productData = null!;
    private CurrencyViewData? rewardCurrencyViewData;

    /// <summary>After a purchase: the currency, which a bundle doesn't have, and the amount as text.</summary>
    public event Action<CurrencyViewData?, string>? OnRewardReceived;

    /// <summary>For a tutorial to lift.</summary>
    [Authored]
    public LayerableComponentSet layerableConfirmButton { get; private set; } = new();

    public static string FormatAmount(CurrencyRewardData reward) =>
        reward.min == reward.max
            ? NumberFormatter.FormatDouble(reward.max)
            : $"{NumberFormatter.FormatDouble(reward.min)}-{NumberFormatter.FormatDouble(reward.max)}";

    public void Init(IProductData productData, ScreenServices services)
    {
        Init(services);
        this.productData = productData;
        var viewData = services.viewDataManager.OfProduct(productData.id);
        productName.Text = viewData?.localizedCategory ?? "";
        background.Picture = viewData?.backgroundSprite ?? background.Picture;
        ShowReward();
        if (services.purchaseManager.GetProduct(productData.id) is IncrementingProduct)
            Transform.Size += new Vector2(0, HeightOfRisingPrice);
        lifetime.EachTick(ShowPrice);
        backButton.onClick += HandleClosePress;
        confirmButton.onClick += HandlePurchasePress;
    }

    public void HandlePurchasePress()
    {
        ShowReward(); // the income may have changed while the dialog was open
        Purchase(productData, confirmButton, HandleRewardResult);
    }

    protected virtual void HandleRewardResult(RewardResult[]? rewardResultList)
    {
        if (rewardResultList is not null)
            services.rewardAnimationManager.AnimateRewardsCollect(
                rewardResultList,
                confirmButton.Transform,
                delayBetweenSequences: false
            );
        OnRewardReceived?.Invoke(rewardCurrencyViewData, currencyLabel.Text);
        HandleClosePress();
    }

    private void ShowReward()
    {
        switch (services.dataManager.GetData<IRewardData>(productData.rewardId))
        {
            case CurrencyRewardData fixedAmount:
                ShowCurrency(fixedAmount.currencyId, FormatAmount(fixedAmount));
                break;
            case DynamicCurrencyRewardData income:
                ShowCurrency(
                    income.currencyId,
                    NumberFormatter.FormatDouble(income.GetAmount(services.userData, services.dataManager, services.economy))
                );
                break;
            case BundleRewardData bundle:
                var card = services.viewDataManager.OfCard(bundle.rewards[0].rewardId);
                (productName.Text, currencyIcon.Picture, currencyLabel.Text) = (
                    "Character Bundle",
                    card.spriteLarge,
                    card.localizedShortName
                );
                break;
        }
    }

    /// <summary>A raised price may fall while the dialog is open.</summary>
    private void ShowPrice()
    {
        priceTag.Show(productData, services);
        if (services.purchaseManager.GetProduct(productData.id) is not IncrementingProduct product)
            return;

        var now = services.timerService.GetUnixTimeStampInMilliseconds();
        risingPriceLabel.Text = RisingPrice.FormatLocalized(
            product.GetNextCost(now),
            product.incrementingProductData.costs[0],
            TimeFormatter.InSentence(product.GetTimeToReset(now) / 1000.0)
        );
    }

    private void ShowCurrency(string currencyId, string amount)
    {
        rewardCurrencyViewData = services.viewDataManager.OfCurrency(currencyId);
        (currencyIcon.Picture, currencyLabel.Text) = (rewardCurrencyViewData.sprite, amount);
    }
}

[Authored]
public sealed class CurrencyProductDetailsDialogData : ViewDataTemplate, IDialogViewData;
