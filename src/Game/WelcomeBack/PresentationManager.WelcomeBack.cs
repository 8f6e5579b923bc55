namespace Vantor;

public sealed partial class PresentationManager
{
    /// <summary>Queues a welcome in place of any other, so that no time away earns two bonuses.</summary>
    public WelcomeBackPresentation InitWelcomeBackPresentation(
        TimeSpan offlineDuration,
        double offlineCurrencyGains,
        List<OfflineAdInformation> offlineAdInfoList
    )
    {
        var isInEvent = Services.dataManager.GetData<VantorContentData>(Services.userData.contentId).isEvent;
        var welcome = new WelcomeBackPresentation(offlineCurrencyGains, offlineDuration, offlineAdInfoList, isInEvent, Services);
        RemovePresentationType(PresentationType.WelcomeBack);
        QueuePresentation(welcome);
        return welcome;
    }
}
