/*
 * Keeps a currency tile's amount and price up to date while it lives. Init looks up the reward
 * once, then registers ShowPrice and ShowIncome on the tile's lifetime for each tick. A press
 * opens the base class's details dialog, whose reward event leads to a second dialog with the
 * received amount.
 */
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Sells some hours of the player's income, so its name is an amount that grows. The price rises with each purchase of a day.
/// </summary>
public sealed class DynamicCurrencyProductThirdWidthView : CurrencyProductView
{
    [Authored]
    private Sprite productCurrencyRewardIcon = null!;

    /// <summary>
    /// Null until Init has run. ShowIncome checks for that, so an OnEnabled that comes before Init
    /// writes no amount.
    /// </summary>
    private VantorDynamicCurrencyRewardData? currencyReward;

    public override void Init(ProductViewData productViewData, IProductData productData, ScreenServices services)
    {
        base.Init(productViewData, productData, services);
        // The direct cast throws an InvalidCastException if the product's rewardId leads to
        // another kind of reward.
        currencyReward = (VantorDynamicCurrencyRewardData)services.dataManager.GetData<IRewardData>(productData.rewardId);
        productCurrencyRewardIcon.Picture = services.viewDataManager.OfCurrency(currencyReward.currencyId).goalIconSprite;
        lifetime.EachTick(ShowPrice);
        lifetime.EachTick(ShowIncome); // customers can be bought beside the store
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowIncome();
    }

    protected override CurrencyProductDetailsDialog HandleProductPress()
    {
        // The base opens the dialog and wires its way to other products, so only the reward event
        // is added here.
        var dialog = base.HandleProductPress();
        dialog.OnRewardReceived += ShowRewardReceivedDialog;
        return dialog;
    }

    private void ShowIncome()
    {
        if (currencyReward is not null)
            productLabel!.Text = NumberFormatter.FormatDouble(
                currencyReward.GetAmount(services.userData, services.dataManager, services.economy)
            );
    }

    private void ShowRewardReceivedDialog(CurrencyViewData? currencyViewData, string formattedAmount) =>
        services.ShowDialog<CurrencyRewardDialog>(
            dialog =>
            {
                dialog.Init(formattedAmount, services.viewDataManager.Get<CurrencyRewardDialogData>(), currencyViewData!);
                // Handlers run in the order they were added, so the sound starts before
                // CloseDialog is called.
                dialog.onClosedDialog += () => services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_CLOSE);
                dialog.onClosedDialog += () => services.CloseDialog(dialog);
            },
            DialogAddParameters.FreeFloating
        );
}

[Authored]
public sealed class DynamicCurrencyProductThirdWidthViewData : CurrencyProductViewData;
