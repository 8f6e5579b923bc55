namespace Vantor;

/// <summary>Keeps a bubble for each running offer whose dialog the player has seen.</summary>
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
        var bubble = AddBubble<OfferNotificationView, OfferNotificationViewData>(shown);
        bubble.Init(offer, services);
        bubble.onPress += _ => onOfferNotificationPress?.Invoke(offer);
    }

    public void HandleOfferDisabled(BaseOffer offer)
    {
        if (bubbles.Remove(offer, out var shown))
            shown.End();
    }
}
