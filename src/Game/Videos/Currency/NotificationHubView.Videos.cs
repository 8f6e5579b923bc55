namespace Vantor;

/// <summary>The bubble that pays for a video, and the cheats that reach it.</summary>
public sealed partial class NotificationHubView
{
    private VideoAdForCurrencyNotificationController? videoAdForCurrencyNotificationController;

    public void StartAdsForCurrencyDebug() => videoAdForCurrencyNotificationController?.StartAdsForCurrencyDebug();

    public void UpdateAdsForCurrencyTimer(double nextAvailableTime) =>
        videoAdForCurrencyNotificationController?.UpdateAdsForCurrencyTimer(nextAvailableTime);

    public bool ValidateAdsForCurrencyFeatureGate() => videoAdForCurrencyNotificationController?.IsFeatureEnabled() ?? false;

    private void AddVideoAdController()
    {
        if (content is not null)
            videoAdForCurrencyNotificationController = AddController(
                new VideoAdForCurrencyNotificationController(content),
                notificationStackRight
            );
    }
}
