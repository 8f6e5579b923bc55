using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Keeps the one bubble of the events: the way home, the waiting prizes, or the way to the next event.</summary>
public sealed class EventNotificationController : NotificationControllerBase
{
    private HomeNotificationViewBase? shown;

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
        if (services.screenController.content.vantorContentData.isEvent)
            ShowLeaveBubble();
        else if (FindPrizes() is { } contentId)
            ShowRewardsBubble(contentId);
        else if (Events.activeEventDatas.Values.FirstOrDefault(IsAhead) is { } next)
            ShowEnterBubble(next);
        else
            stackView.RemoveNotificationsOfType(this);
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

    private void ShowLeaveBubble() =>
        Show<LeaveEventNotificationView>(bubble =>
        {
            bubble.Init(services);
            bubble.onLeaveEventPress += Events.LeaveEvent;
        });

    private void ShowRewardsBubble(string contentId) =>
        Show<EventRewardsNotificationView>(bubble =>
            {
                bubble.Init(services);
                bubble.onCollectionRewardsPress += Events.PrepareLeaderboardResultsDialog;
            })
            .Offer(contentId);

    private void ShowEnterBubble(ActiveEventData listed)
    {
        hadLeaderboardActive = listed.enabledLeaderboard && !services.backendManager.isRewardedLeaderboardHidden;
        Show<EnterEventNotificationView>(bubble =>
            {
                bubble.Init(services);
                bubble.onPreShowPress += Events.ShowEventPreShowDialog;
                bubble.onGoToEventPress += Events.PrepareToShowEventEntryDialog;
                bubble.onEventEnded += () => HandleEventEnded(bubble.contentId);
            })
            .Announce(listed);
    }

    private void HandleEventEnded(string contentId)
    {
        foreach (var won in Events.cachedMilestoneRewards.Where(won => won.contentId == contentId))
            won.eventEnded = true;
        Rebuild();
    }

    /// <summary>A bubble of the right kind stays when a new list comes, since the player may be pressing it.</summary>
    private TView Show<TView>(Action<TView> init)
        where TView : HomeNotificationViewBase
    {
        if (shown is TView { IsAlive: true } right)
            return right;

        stackView.RemoveNotificationsOfType(this);
        var bubble = lifetime.AddView<TView>(services, stackView.bubbles);
        bubble.lifetime.Layer(services.layerManager, bubble, stackView.notificationsLayer, stackView.notificationsLayer);
        init(bubble);
        stackView.AddNotification(this, bubble, priority: 0);
        shown = bubble;
        return bubble;
    }
}

/// <summary>Leads from an event back to the alley.</summary>
public sealed class LeaveEventNotificationView : HomeNotificationViewBase
{
    [Authored]
    private Label backToMainLabel = null!;

    public event Action? onLeaveEventPress;

    public void Init(ScreenServices services)
    {
        Init();
        backToMainLabel.Text = services.viewDataManager.Get<LeaveEventNotificationViewData>().localizedBackToMain;
        onPress += _ =>
        {
            services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
            onLeaveEventPress?.Invoke();
        };
    }
}

[Authored]
public sealed class LeaveEventNotificationViewData : ViewDataTemplate
{
    [Authored("backToMainLabelLoc")]
    public LocalizableString localizedBackToMain { get; private set; } = null!;
}
