namespace Vantor;

public sealed partial class PresentationManager
{
    private WelcomeBackPresentation? welcomeBack;

    /// <summary>A welcome that the player hasn't answered yet tells of this absence, too.</summary>
    public WelcomeBackPresentation InitWelcomeBackPresentation(
        TimeSpan offlineDuration,
        double offlineCurrencyGains,
        List<OfflineAdInformation> offlineAdInfoList
    )
    {
        if (HasPresentationType(PresentationType.WelcomeBack) && !welcomeBack!.IsAnswered)
        {
            welcomeBack.AddAbsence(offlineCurrencyGains, offlineDuration, offlineAdInfoList);
            return welcomeBack;
        }

        var isInEvent = Services.dataManager.GetData<VantorContentData>(Services.userData.contentId).isEvent;
        welcomeBack = new(offlineCurrencyGains, offlineDuration, offlineAdInfoList, isInEvent, Services);
        QueuePresentation(welcomeBack);
        return welcomeBack;
    }
}
