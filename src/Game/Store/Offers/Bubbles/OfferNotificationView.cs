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

[Authored]
public sealed class OfferNotificationViewData : ViewDataTemplate;

/// <summary>Keeps a bubble for each running offer whose dialog has popped up.</summary>
public sealed class OfferNotificationController : NotificationControllerBase
{
    private readonly Dictionary<BaseOffer, Lifetime> bubbles = [];

    public event Action<BaseOffer>? onOfferNotificationPress;

    public override void Init(NotificationStackView stackView, ScreenServices services)
    {
        base.Init(stackView, services);
        var offers = services.offerManager;
        lifetime.Follow(offers, nameof(offers.onOfferEnabled), HandleOfferEnabled);
        lifetime.Follow(offers, nameof(offers.onOfferDisabled), HandleOfferDisabled);
        foreach (var offer in offers.enabledOffers)
            HandleOfferEnabled(offer);
    }

    public void HandleOfferEnabled(BaseOffer offer)
    {
        if (!VantorPlayerPrefs.GetOfferViewed(offer.offerData.id) || bubbles.ContainsKey(offer))
            return;

        var shown = bubbles[offer] = lifetime.Nested();
        var bubble = AddBubble<OfferNotificationView>(shown);
        bubble.Init(offer, services);
        var press = services.WithClick(() => onOfferNotificationPress?.Invoke(offer));
        bubble.onPress += _ => press();
    }

    public void HandleOfferDisabled(BaseOffer offer)
    {
        if (bubbles.Remove(offer, out var shown))
            shown.End();
    }
}
