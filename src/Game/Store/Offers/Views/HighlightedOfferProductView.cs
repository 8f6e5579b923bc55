using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>An offer's tile at the top of the store. It counts down also while the carousel shows another one.</summary>
public sealed partial class HighlightedOfferProductView : ProductView, IHideable
{
    [Authored]
    private Label productTitle = null!;

    [Authored]
    private Label productSubTitle = null!;

    [Authored]
    private Transform[] timerElementTransforms = [];

    [Authored]
    private Label timerText = null!;

    private BaseOffer baseOffer = null!;

    public event Action? onTimerExpired;

    /// <summary>The player has too few eggs for the offer, and wants to see this product.</summary>
    public event Action<string>? onGoToStore;

    public bool isHidden => !Object.IsActiveSelf;

    public override void Init(ProductViewData productViewData, IProductData productData, ScreenServices services)
    {
        base.Init(productViewData, productData, services);
        baseOffer = services.offerManager.GetOffer(productData.id)!;
        var record = baseOffer.offerData;
        productTitle.Text = new LocalizableString(record.nameLocId);
        productSubTitle.Text = new LocalizableString(record.descLocId);
        productSprite!.Picture = baseOffer.Picture(services) ?? productSprite.Picture;
        baseOffer.Tint(backgroundSprite!, backgroundBarSprite!);
        foreach (var element in timerElementTransforms)
            element.Object.IsActiveSelf = record.showTimer;
        ShowContents();
        ShowPrice();
        button!.onClick += HandleButtonPressed;
        lifetime.CountDown(timerText, () => baseOffer.timeLeft);
        lifetime.Run(ReportExpiry());
    }

    public void Hide() => Object.IsActiveSelf = false;

    public void Show() => Object.IsActiveSelf = true;

    private IEnumerator ReportExpiry()
    {
        do yield return null;
        while (!baseOffer.HasExpired());
        onTimerExpired?.Invoke();
    }

    /// <summary>The dialog belongs to the season, because the carousel makes new tiles whenever an offer ends.</summary>
    private void HandleButtonPressed()
    {
        var productDetails = baseOffer.ShowDialog(services, services.offerManager.season);
        productDetails.onGotoStore += onGoToStore;
        productDetails.OnRewardReceived += HandlePurchaseSuccess;
    }

    /// <summary>The purchase's action is still running, and must have paid before another one ends the offer.</summary>
    private void HandlePurchaseSuccess() => lifetime.After(0, RaiseProductPurchase);
}
