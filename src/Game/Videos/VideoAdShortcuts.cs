namespace Vantor;

/// <summary>What every place that shows a video needs.</summary>
public static class VideoAdShortcuts
{
    /// <summary>Asks for a video that the player has chosen to watch, and counts it.</summary>
    public static void StartVideo(this ScreenServices services, VideoAdRewardType rewardType)
    {
        VantorPlayerPrefs.IncrementAdsViewedCount();
        services.videoAdsManager.Show(rewardType);
    }

    /// <summary>Tells the player that there was no video, and that the reward is paid all the same.</summary>
    public static void ShowNoAdAvailableDialog(this ScreenServices services, Action onConfirmed)
    {
        var texts = services.viewDataManager.Get<VideoAdPromptDialogData>();
        services.screenController.ShowNotice(
            texts.localizedNoAdAvailableDialogTitleText,
            texts.localizedNoAdAvailableDialogMessageText,
            onConfirmed
        );
    }

    /// <summary>Reports a step of a video to analytics. In an event the subject is marked with the event's id.</summary>
    public static void ReportVideo(this VantorContent content, string eventType, string subject) =>
        UIEvent.Send(
            eventType,
            UIEventAdProviders.IronSource,
            content.vantorContentData is { isEvent: true } data ? $"event_{subject}_{data.vantorEventId}" : subject
        );

    /// <summary>Calls the handler when the multiplier begins, is prolonged or ends: all incomes change with it.</summary>
    public static void FollowVideoMultiplier(this Lifetime lifetime, ScreenServices services, Action handler)
    {
        if (services.videoAdsManager?.videoAdMultiplier is { } multiplier) // a view that is shown by itself has none
            lifetime.Follow(multiplier, nameof(multiplier.onVideoAdMultiplierBecameActive), handler);
    }
}
