using Tessaro.Engine;

namespace Vantor;

/// <summary>An offer's first reward and its countdown, in the offer's colour.</summary>
public sealed class OfferNotificationView : HomeNotificationViewBase
{
    [Authored]
    private Sprite entitySprite = null!;

    [Authored]
    private Sprite schemeSprite = null!;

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
        ShowIcon(offer.Bundle(services).rewards[0].rewardId, services);
        offer.Tint(bgTintElements);
        lifetime.CountDown(timerText, () => offer.timeLeft);
    }

    /// <summary>A scheme's picture has another shape than the others, and so a place of its own.</summary>
    private void ShowIcon(string rewardId, ScreenServices services)
    {
        var (currency, views) = (services.currencyManager.GetCurrency(rewardId), services.viewDataManager);
        var isScheme = currency.currencyData is VantorCurrencyData { currencyType: VantorCurrencyType.Scheme };
        (schemeSprite.Object.IsActiveSelf, entitySprite.Object.IsActiveSelf) = (isScheme, !isScheme);
        (isScheme ? schemeSprite : entitySprite).Picture =
            currency is VantorCurrency ? views.OfCard(rewardId).spriteLarge : views.OfCurrency(rewardId).goalIconSprite;
    }
}
