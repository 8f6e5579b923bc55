using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A tile that sells eggs, beer or cash.</summary>
public class CurrencyProductView : ProductView
{
    private const float AmountIconOffset = 22;
    private static readonly LocalizableString ClosingTime = new("Store.closing");

    /// <summary>A payment must not be under way when the event ends. Nobody knows when that is until the list of events has come.</summary>
    private bool IsEventClosing =>
        services.eventManager.RunningEvent?.timeToEnd.TotalSeconds
        < services.vantorConfig.secondsUntilDisableEventPremiumPurchase;

    public override void Init(ProductViewData productViewData, IProductData productData, ScreenServices services)
    {
        base.Init(productViewData, productData, services);
        ShowPrice();
        ShowAmount();
        button!.onClick += () => HandleProductPress();
        if (productData.isPremium && services.screenController.content.vantorContentData.isEvent)
            CloseBeforeEventEnds();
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

    private void CloseBeforeEventEnds()
    {
        lifetime.Every(1, () =>
        {
            if (IsEventClosing)
                button!.Disable();
        });
        button!.onDisabledClick += () =>
        {
            if (IsEventClosing)
                services.Refuse(button.Object, ClosingTime);
        };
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
