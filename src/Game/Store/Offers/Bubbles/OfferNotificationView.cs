using Tessaro.Engine;

namespace Vantor;

/// <summary>An offer's first reward and its countdown, in the offer's colour.</summary>
public sealed class OfferNotificationView : HomeNotificationViewBase
{
    [Authored]
    private Sprite entitySprite = null!;

    [Authored]
    private Label timerText = null!;

    [Authored]
    private Sprite[] bgTintElements = [];

    public BaseOffer baseOffer { get; private set; } = null!;

    public string offerId => baseOffer.offerData.id;

    public void Init(BaseOffer offer, ScreenServices services)
    {
        Init();
        baseOffer = offer;
        var (id, views) = (offer.Items(services)[0].rewardId, services.viewDataManager);
        entitySprite.Picture = services.currencyManager.IsVantorCurrency(id)
            ? views.OfCard(id).spriteLarge
            : views.OfCurrency(id).goalIconSprite;
        offer.Tint(bgTintElements);
        offer.CountDown(timerText, lifetime, toMinExpression: true);
    }
}
