/*
 * Presents a product's reward and price, and runs its purchase. Init stores the product, and
 * ShowReward then chooses the icon and text by the type of its reward. A press shows the reward
 * afresh before it starts the purchase. HandleRewardResult animates what was received, reports the
 * currency and the amount that ShowReward left in the dialog, and closes it.
 */
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Shows what a pack of eggs, beer or cash holds, and sells it.</summary>
public class CurrencyProductDetailsDialog : ProductDetailsDialog
{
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

    private IProductData productData = null!;
    /// <summary>
    /// Set only by ShowCurrency, so it stays null for a bundle.
    /// </summary>
    private CurrencyViewData? rewardCurrencyViewData;

    /// <summary>After a purchase: the currency, which a bundle doesn't have, and the amount as text.</summary>
    public event Action<CurrencyViewData?, string>? OnRewardReceived;

    /// <summary>For a tutorial to lift.</summary>
    [Authored]
    public LayerableComponentSet layerableConfirmButton { get; private set; } = new();

    /// <summary>
    /// Equal bounds give one number: 50 and 50 read as 50, while 50 and 80 are joined by a hyphen.
    /// </summary>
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
        // Without a background in the view data, the sprite keeps its picture.
        background.Picture = viewData?.backgroundSprite ?? background.Picture;
        // Has to follow the product's name set above, because a bundle replaces that name with its
        // own.
        ShowReward();
        lifetime.EachTick(() => priceTag.Show(productData, services)); // a raised price may fall meanwhile
        backButton.onClick += HandleClosePress;
        confirmButton.onClick += HandlePurchasePress;
    }

    public void HandlePurchasePress()
    {
        ShowReward(); // the income may have changed while the dialog was open
        // HandleRewardResult is passed as the callback, and the button goes along to Purchase.
        Purchase(productData, confirmButton, HandleRewardResult);
    }

    protected virtual void HandleRewardResult(RewardResult[]? rewardResultList)
    {
        // Null results skip only the animation; the event is still raised and the dialog still
        // closes.
        if (rewardResultList is not null)
            services.rewardAnimationManager.AnimateRewardsCollect(
                rewardResultList,
                confirmButton.Transform,
                delayBetweenSequences: false
            );
        // Raised before the dialog closes. The text is the label's, so listeners get the amount as
        // it was shown at the press.
        OnRewardReceived?.Invoke(rewardCurrencyViewData, currencyLabel.Text);
        HandleClosePress();
    }

    private void ShowReward()
    {
        // A reward of any other type leaves the icon and text as they are.
        switch (services.dataManager.GetData<IRewardData>(productData.rewardId))
        {
            case CurrencyRewardData fixedAmount:
                ShowCurrency(fixedAmount.currencyId, FormatAmount(fixedAmount));
                break;
            // This amount depends on the player's data and the economy at the time of the call, so
            // two calls can show different numbers.
            case DynamicCurrencyRewardData income:
                ShowCurrency(
                    income.currencyId,
                    NumberFormatter.FormatDouble(income.GetAmount(services.userData, services.dataManager, services.economy))
                );
                break;
            case BundleRewardData bundle:
                // The first reward alone represents the bundle. The list must not be empty, and
                // that reward's rewardId is used as a card's id.
                var card = services.viewDataManager.OfCard(bundle.rewards[0].rewardId);
                (productName.Text, currencyIcon.Picture, currencyLabel.Text) = (
                    "Character Bundle",
                    card.spriteLarge,
                    card.localizedShortName
                );
                break;
        }
    }

    private void ShowCurrency(string currencyId, string amount)
    {
        // Keeps the currency's view data for OnRewardReceived as well as for the icon.
        rewardCurrencyViewData = services.viewDataManager.OfCurrency(currencyId);
        (currencyIcon.Picture, currencyLabel.Text) = (rewardCurrencyViewData.sprite, amount);
    }
}

[Authored]
public sealed class CurrencyProductDetailsDialogData : ViewDataTemplate, IDialogViewData;
