using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>An offer's tile at the top of the store.</summary>
public sealed class HighlightedOfferProductView : ProductView
{
    [Authored]
    private Label productTitle = null!;

    [Authored]
    private Label productSubTitle = null!;

    [Authored]
    private SceneObject timerElements = null!;

    [Authored]
    private Label timerText = null!;

    [Authored]
    private OfferItemRow contents = null!;

    private BaseOffer baseOffer = null!;

    public override void Init(ProductViewData productViewData, IProductData productData, ScreenServices services)
    {
        base.Init(productViewData, productData, services);
        baseOffer = services.offerManager.GetOffer(productData.id)!;
        var record = baseOffer.offerData;
        (productTitle.Text, productSubTitle.Text) = (
            new LocalizableString(record.nameLocId),
            new LocalizableString(record.descLocId)
        );
        productSprite!.Picture = baseOffer.Picture(services) ?? productSprite.Picture;
        baseOffer.Tint(backgroundSprite!, backgroundBarSprite!);
        if (record.offerType != OfferType.SpecialOffer)
            contents.Show(LeadingKind(baseOffer.Items(services)), _layerableElements, lifetime, services);

        timerElements.IsActiveSelf = record.showTimer;
        baseOffer.CountDown(timerText, lifetime, toMinExpression: true);
        ShowPrice();
        button!.onClick += HandleButtonPressed;
    }

    /// <summary>The tile has room for the cards or the currencies, whichever the bundle begins with.</summary>
    private IEnumerable<BundleRewardItem> LeadingKind(BundleRewardItem[] items) =>
        items.GroupBy(item => services.currencyManager.IsVantorCurrency(item.rewardId)).First();

    /// <summary>The dialog belongs to the season, because the carousel makes new tiles whenever an offer ends.</summary>
    private void HandleButtonPressed() =>
        baseOffer.ShowDialog(services, services.offerManager.season).onGotoStore += services.screenController.GoToProduct;
}
