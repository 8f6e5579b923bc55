/*
 * Switches a home notification between a waiting and a ready look; which one is active is itself
 * the state that the other methods read. Init must run before Offer, which needs the services.
 * Offer works out the end time, picks the look and starts a tick each second. The tick writes the
 * time left and, once that is below zero, asks for the player to be reloaded, and the outcome
 * picks the look again.
 */
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Calls the player to the prizes. While the server settles a leaderboard, it counts down to them.</summary>
public sealed class EventRewardsNotificationView : HomeNotificationViewBase
{
    [Authored]
    private SceneObject waitingState = null!;

    [Authored]
    private SceneObject readyState = null!;

    [Authored]
    private Label collectRewardsTopLabel = null!;

    [Authored]
    private Label collectRewardsBottomLabel = null!;

    [Authored]
    private Label countdownLabel = null!;

    private ScreenServices services = null!;
    private string contentId = "";
    private DateTime endTime;
    private Lifetime? countdown;
    /// <summary>
    /// True while a reload is under way, so that the ticks in between don't ask again.
    /// </summary>
    private bool loadUserRequested;

    public event Action<string>? onCollectionRewardsPress;

    public bool IsRewardReady => readyState.IsActiveSelf;

    public void Init(ScreenServices services)
    {
        Init();
        this.services = services;
        var data = services.viewDataManager.Get<EventRewardsNotificationViewData>();
        collectRewardsTopLabel.Text = data.localizedCollectRewardsTop;
        collectRewardsBottomLabel.Text = data.localizedCollectRewardsBottom;
    }

    /// <summary>Takes the event whose prizes wait. The player's record says when they are ready.</summary>
    public void Offer(string contentId)
    {
        this.contentId = contentId;
        var player = services.userData;
        // The process time is added to the end date in Unix seconds: 1000 and 60 give 1060 seconds
        // after the epoch.
        var seconds = player.UserLeaderboardEndEventDate + player.UserLeaderboardProcessTime;
        endTime = DateTime.UnixEpoch.AddSeconds(Math.Clamp(seconds, 0, uint.MaxValue)); // an impossible date would throw
        SetReady(endTime <= services.timerService.now);
        // A repeated Offer ends the former tick first, or two would run side by side.
        countdown?.End();
        countdown = lifetime.Nested();
        countdown.Every(1, Tick);
    }

    /// <summary>
    /// While the prizes aren't ready, a press only plays the invalid sound and raises nothing.
    /// </summary>
    public override void HandleButtonPress()
    {
        services.audioController.PlaySFXSound(IsRewardReady ? VantorAudioDataBase.CONFIRM : VantorAudioDataBase.INVALID);
        if (IsRewardReady)
            onCollectionRewardsPress?.Invoke(contentId);
    }

    private void SetReady(bool isReady) => (readyState.IsActiveSelf, waitingState.IsActiveSelf) = (isReady, !isReady);

    private void Tick()
    {
        if (IsRewardReady || loadUserRequested)
            return;

        var left = endTime - services.timerService.now;
        // Zero left still counts as waiting, so the reload is asked for at the first tick after
        // the end time.
        if (left >= TimeSpan.Zero)
        {
            countdownLabel.Text = TimeFormatter.TimeFormat(left, toMinExpression: true);
            return;
        }

        loadUserRequested = true;
        services.eventManager.ReloadPlayer(hasLoaded =>
        {
            loadUserRequested = false; // after a failure the next tick tries again
            // The answer may come after the view has ended, and its objects are then left alone. A
            // failed load keeps the waiting look.
            if (!lifetime.HasEnded)
                SetReady(hasLoaded);
        });
    }
}

[Authored]
public sealed class EventRewardsNotificationViewData : ViewDataTemplate
{
    [Authored("collectRewardsTopLabelLoc")]
    public LocalizableString localizedCollectRewardsTop { get; private set; } = null!;

    [Authored("collectRewardsBottomLabelLoc")]
    public LocalizableString localizedCollectRewardsBottom { get; private set; } = null!;
}
