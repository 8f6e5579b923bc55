namespace Vantor;

/// <summary>Keeps the one bubble of the events: the way home, the waiting prizes, or the way to the next event.</summary>
public sealed class EventNotificationController : NotificationControllerBase
{
    /// <summary>The event whose bubble was shown last has a leaderboard.</summary>
    private bool hadLeaderboardActive;

    public override bool standsFirst => true;

    private EventManager Events => services.eventManager;

    public override void Init(NotificationStackView stackView, ScreenServices services)
    {
        base.Init(stackView, services);
        lifetime.Follow(Events, nameof(Events.onActiveEventsUpdated), Rebuild);
        lifetime.Follow(Events, nameof(Events.onEventListEnded), Rebuild);
        Rebuild();
    }

    private void Rebuild()
    {
        stackView.RemoveNotificationsOfType(this);
        if (services.screenController.content.vantorContentData.isEvent)
            AddLeaveBubble();
        else if (FindPrizes() is { } contentId)
            AddRewardsBubble(contentId);
        else if (Events.activeEventDatas.Values.FirstOrDefault(IsAhead) is { } next)
            AddEnterBubble(next);
    }

    private static bool IsAhead(ActiveEventData listed) =>
        listed.GetEventState()
            is ActiveEventData.EventState.ComingSoon
                or ActiveEventData.EventState.PreShow
                or ActiveEventData.EventState.Active;

    /// <returns>The content id of the event that has prizes for the player, or null.</returns>
    private string? FindPrizes() =>
        Events
            .cachedMilestoneRewards.Find(won => won.eventEnded && Events.GetNumCompletedMilestones(won.contentId) > 0)
            ?.contentId
        ?? (ShouldShowNotification() ? VantorEventClaimRewardAction.ContentOfLeaderboard(services.userData) ?? "" : null);

    /// <summary>Whether a leaderboard has ended: the server is settling it, or has a result.</summary>
    private bool ShouldShowNotification()
    {
        var player = services.userData;
        var sinceEnd = (services.timerService.now - DateTime.UnixEpoch).TotalSeconds - player.UserLeaderboardEndEventDate;
        var hasEnded = player.UserLeaderboardEndEventDate > 0 && sinceEnd > 0;
        return (hasEnded && (sinceEnd <= player.UserLeaderboardProcessTime || hadLeaderboardActive))
            || !string.IsNullOrEmpty(player.UserRewardedLeaderboardNextTier);
    }

    private void AddLeaveBubble()
    {
        var bubble = Add<LeaveEventNotificationView, LeaveEventNotificationViewData>();
        bubble.Init(services);
        bubble.onLeaveEventPress += Events.GoBackToMainContent;
    }

    private void AddRewardsBubble(string contentId)
    {
        var bubble = Add<EventRewardsNotificationView, EventRewardsNotificationViewData>();
        bubble.Init(contentId, services);
        bubble.onCollectionRewardsPress += Events.PrepareLeaderboardResultsDialog;
    }

    private void AddEnterBubble(ActiveEventData listed)
    {
        hadLeaderboardActive = listed.enabledLeaderboard && !services.backendManager.isRewardedLeaderboardHidden;
        var bubble = Add<EnterEventNotificationView, EnterEventNotificationViewData>();
        bubble.Init(listed, services);
        bubble.onPreShowPress += Events.ShowEventPreShowDialog;
        bubble.onGoToEventPress += Events.PrepareToShowEventEntryDialog;
        bubble.onEventEnded += () => HandleEventEnded(listed.contentId);
    }

    private void HandleEventEnded(string contentId)
    {
        foreach (var won in Events.cachedMilestoneRewards.Where(won => won.contentId == contentId))
            won.eventEnded = true;
        Rebuild();
    }

    private TView Add<TView, TData>()
        where TView : HomeNotificationViewBase
        where TData : class, IViewData
    {
        var bubble = lifetime.AddView<TView, TData>(services, stackView.bubbles);
        bubble.lifetime.Layer(services.layerManager, bubble, stackView.notificationsLayer, stackView.notificationsLayer);
        stackView.AddNotification(this, bubble, priority: 0);
        return bubble;
    }
}
