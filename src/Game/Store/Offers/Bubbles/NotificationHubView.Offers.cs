namespace Vantor;

/// <summary>The bubbles of offers.</summary>
public sealed partial class NotificationHubView
{
    private OfferNotificationController offerNotificationController = null!;

    public event Action<BaseOffer>? onOfferNotificationPress;

    public void HandleOfferEnabled(BaseOffer offer) => offerNotificationController.HandleOfferEnabled(offer);

    private void AddOfferController()
    {
        offerNotificationController = AddController(new OfferNotificationController(), notificationStackLeft);
        offerNotificationController.onOfferNotificationPress += offer => onOfferNotificationPress?.Invoke(offer);
    }
}
