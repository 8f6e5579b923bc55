using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A tile that sells eggs, beer or cash.</summary>
public class CurrencyProductView : ProductView
{
    private const float AmountIconOffset = 22;
    private static readonly LocalizableString ClosingTime = new("Store.closing");

    public override void Init(ProductViewData productViewData, IProductData productData, ScreenServices services)
    {
        base.Init(productViewData, productData, services);
        ShowPrice();
        ShowAmount();
        button!.onClick += () => HandleProductPress();
        if (productData.isPremium && services.screenController.content.vantorContentData.isEvent)
            lifetime.Every(1, CloseBeforeEventEnds);
    }

    protected virtual CurrencyProductDetailsDialog HandleProductPress()
    {
        var dialog = services.OpenWindow<CurrencyProductDetailsDialog>(made => made.Init(productData, services), lifetime);
        dialog.onGotoStore += RaiseGotoStore;
        return dialog;
    }

    /// <summary>The banner shows what the product pays, so that no text has to repeat the sheet's number.</summary>
    private void ShowAmount()
    {
        if (services.dataManager.GetData<IRewardData>(productData.rewardId) is not CurrencyRewardData reward)
            return;

        bannerLabel!.Text = CurrencyProductDetailsDialog.FormatAmount(reward);
        bannerSprite!.Picture = services.viewDataManager.OfCurrency(reward.currencyId).goalIconSprite;
        UpdateButtonContents(bannerLabel, bannerSprite.Transform, AmountIconOffset, rightSide: false);
    }

    /// <summary>A payment must not be under way when the event ends.</summary>
    private void CloseBeforeEventEnds()
    {
        var secondsLeft = services.eventManager.GetSecondsRemainingInActiveEvent();
        if (!button!.isEnabled || secondsLeft >= services.vantorConfig.secondsUntilDisableEventPremiumPurchase)
            return;

        UpdateProductAvailability(false);
        connectionLabel!.Text = ClosingTime;
    }
}

[Authored]
public class CurrencyProductViewData : ProductViewData;

public sealed class CurrencyProductQuarterWidthView : CurrencyProductView;

[Authored]
public sealed class CurrencyProductQuarterWidthViewData : CurrencyProductViewData;

public sealed class CurrencyProductThirdWidthView : CurrencyProductView;

[Authored]
public sealed class CurrencyProductThirdWidthViewData : CurrencyProductViewData;
