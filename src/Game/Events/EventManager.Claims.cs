/*
 * Keeps the prizes won in events, shows them in a dialog and claims them. Server lists pass
 * through HandleEventMilestoneDataReceived, which drops unusable and already claimed entries. The
 * dialog's collect press leads to Claim, which queues the action and then calls Forget. Cleanup
 * calls ForgetClaims, which empties both collections and lets go of the dialog.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The prizes that wait after an event, and their collection in the alley.</summary>
public sealed partial class EventManager
{
    /// <summary>The prizes that were claimed. A reply that was on its way during the claim still lists them.</summary>
    private readonly HashSet<(string ContentId, string DataVersion)> claimed = [];
    /// <summary>
    /// The content id whose prizes the dialog looks up. PrepareLeaderboardResultsDialog sets it
    /// just before opening the dialog.
    /// </summary>
    private string eventRewardsContentId = "";
    /// <summary>
    /// Set when the dialog opens and nulled by Claim, so a second press finds null and returns.
    /// </summary>
    private VantorCollectEventRewardsDialog? collectRewardDialog;

    /// <summary>What the player has won, in ended events and so far in running ones.</summary>
    public List<CachedMilestoneRewards> cachedMilestoneRewards { get; private set; } = [];

    /// <summary>
    /// Replaces the whole list instead of merging. An entry with an empty rewards list passes the
    /// check, because TrueForAll is true for no items; a null entry or a null list does not.
    /// </summary>
    public void HandleEventMilestoneDataReceived(List<CachedMilestoneRewards> milestoneRewards) =>
        cachedMilestoneRewards = milestoneRewards.FindAll(won =>
            won?.rewards?.TrueForAll(CachedEventReward.IsUsable) is true && !claimed.Contains((won.contentId, won.dataVersion))
        );

    public CachedMilestoneRewards? GetCachedMilestoneRewards(string contentId) =>
        cachedMilestoneRewards.Find(won => won.contentId == contentId);

    public int GetNumCompletedMilestones(string contentId) => GetCachedMilestoneRewards(contentId)?.milestone ?? 0;

    public void ShowCollectEventRewardsDialog(LeaderboardConfig? leaderboardConfig)
    {
        // A dialog closed without a claim leaves its reference behind, so IsAlive decides whether
        // one is really open.
        if (collectRewardDialog is { IsAlive: true })
            return;

        // Prizes of an event that still runs count as none here. With a leaderboard config the
        // dialog opens even so, and gets null for them.
        var won = GetCachedMilestoneRewards(eventRewardsContentId) is { eventEnded: true } ended ? ended : null;
        if (won is null && leaderboardConfig is null)
        {
            Log.Error("No event milestone data found to collect rewards");
            services.ShowServiceError(ServiceName);
            return;
        }

        services.OpenWindow<VantorCollectEventRewardsDialog>(dialog =>
        {
            collectRewardDialog = dialog;
            dialog.Init(won, leaderboardConfig, services);
            dialog.onCollectRewardsPress += Claim;
        });
    }

    /// <summary>
    /// Signs in again to learn what the server has settled since. It fails while a batch of actions is being sent.
    /// </summary>
    public void ReloadPlayer(Action<bool> onEnded)
    {
        var (actions, player) = (services.actionManager, services.userData);
        if (actions.IsProcessingRequest || !actions.canProcessQueue)
        {
            onEnded(false);
            return;
        }

        // The user data's own error handler is replaced for this load only. End puts it back on
        // success and failure alike, before the queue resumes and the caller hears the result.
        var onError = player.onUserDataLoadError;
        actions.StopProcessing();
        player.onUserDataLoadError = (_, _) => End(false);
        player.Load(services.globalUpdateManager, _ => End(true));

        void End(bool hasLoaded)
        {
            player.onUserDataLoadError = onError;
            actions.ResumeProcessing();
            onEnded(hasLoaded);
        }
    }

    private void Claim(CachedMilestoneRewards? milestoneRewards, List<CachedEventReward>? leaderboardRewards)
    {
        // Returning here while the queue takes no actions leaves collectRewardDialog set, so a
        // later press can still claim.
        if (collectRewardDialog is not { } dialog || !services.actionManager.canAddToQueue)
            return;

        collectRewardDialog = null;
        var claim = new VantorEventClaimRewardAction(
            milestoneRewards,
            leaderboardRewards,
            services.currencyManager,
            services.timerService,
            services.userData
        );
        claim.ConnectExposer(payload =>
        {
            dialog.ClaimRewardsAnimated(payload.rewards);
            services.userData.RewardedLeaderboardCollected();
        });
        services.userData.MoveToNextTier(); // also after a place that won nothing
        services.actionManager.QueueAction(claim);
        services.actionManager.ForceProcessQueue(null);

        // Must come before onActiveEventsUpdated, so that listeners read lists without the claimed
        // prize.
        if (milestoneRewards is not null)
            Forget(milestoneRewards);
        VantorPlayerPrefs.SetLeaderboardNewTierSeen(false);
        onActiveEventsUpdated?.Invoke();
        services.CloseDialog(dialog);
    }

    private void Forget(CachedMilestoneRewards won)
    {
        // The pair is recorded first, because the next call filters the current list against it
        // and so drops the entry.
        claimed.Add((won.contentId, won.dataVersion));
        HandleEventMilestoneDataReceived(cachedMilestoneRewards);
        if (_activeEventDatas.GetValueOrDefault(won.contentId) is { } listed && listed.timeToEnd <= TimeSpan.Zero)
            _activeEventDatas.Remove(won.contentId);
    }

    private void ForgetClaims()
    {
        claimed.Clear();
        (cachedMilestoneRewards, collectRewardDialog, rewardedLeaderboardConfig) = ([], null, null);
    }
}
