using System.Collections;

namespace Vantor;

/// <summary>Where an event meets its leaderboard: the board itself, the player's new tier, and the way to the final prizes.</summary>
public sealed partial class EventManager
{
    private const float SecondsForStandings = 20;

    /// <summary>How long the game waits for something that a dialog can do without, such as the friends' results.</summary>
    private const float SecondsForExtras = 5;

    private LeaderboardConfig? rewardedLeaderboardConfig;
    private LeaderboardDialog? leaderboardDialog;
    private LeaderboardResultsDialog? leaderboardResultsDialog;

    /// <summary>Lasts from the click on a bubble until its dialog opens. A spinner blocks the screen meanwhile.</summary>
    private Lifetime? preparingDialog;

    private bool IsLeaderboardHidden => services.backendManager.isRewardedLeaderboardHidden;

    public void HandleLeaderboardButtonPressed()
    {
        if (RunningEvent is null)
            ShowLeaderboardError();
        else
            OpenLeaderboardDialog();
    }

    public void OpenLeaderboardDialog()
    {
        if (leaderboardDialog is { IsAlive: true } || RunningEvent is not { } running)
            return;

        services.actionManager.TryProcessQueue(null); // the server ranks only the tickets that it has heard of
        services.OpenWindow<LeaderboardDialog>(dialog => (leaderboardDialog = dialog).Init(services, running));
    }

    public void CancelPendingDialog() => preparingDialog?.End();

    /// <summary>The player has clicked the bubble with the prizes.</summary>
    public void PrepareLeaderboardResultsDialog(string contentId)
    {
        eventRewardsContentId = contentId;
        if (ServiceLocator.Get<AccountService>() is not { isInitialized: true } accounts)
        {
            ShowCollectEventRewardsDialog(null);
            return;
        }

        var waiting = BlockUntilDialog(SecondsForStandings, ShowLeaderboardError);
        waiting.Run(LearnFinalPlace(waiting, () => FetchFinalFriends(waiting, accounts)));
    }

    /// <param name="friends">Null if there are none to show.</param>
    public void ShowLeaderboardResultsDialog(IReadOnlyList<HostedLeaderboardEntry>? friends)
    {
        preparingDialog?.End();
        var player = services.userData;
        if (leaderboardResultsDialog is { IsAlive: true })
            return;

        if (friends is not null || (player.HasCurrentLeaderboard && !IsLeaderboardHidden))
            OpenResultsDialog(friends);
        else if (IsLeaderboardHidden)
            CollectWithoutStandings(player.UserLeaderboardTierConfigID);
        else if (player.HasMissedLeaderboard)
            CollectWithoutStandings(player.UserLeaderboardMissedTierConfigID);
        else
            ShowCollectEventRewardsDialog(null);
    }

    private void FollowLeaderboardTier()
    {
        lifetime.Follow(services.screenController, nameof(ScreenController.onPlotpointEnd), ShowTierIfNew);
        lifetime.OnEnd(() => (leaderboardDialog, leaderboardResultsDialog, preparingDialog) = (null, null, null));
    }

    /// <summary>Gets the tiers and their prizes for the invitation, which opens even if they don't come.</summary>
    private void FetchLeaderboardConfig(ActiveEventData running, Action then)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        var waiting = BlockUntilDialog(SecondsForExtras, then);
        services.backendManager.FetchLeaderboardConfig(waiting, running.tierDataId, running.rewardsDataId, Keep, Keep);

        void Keep(LeaderboardConfig? config)
        {
            waiting.End();
            rewardedLeaderboardConfig = config ?? rewardedLeaderboardConfig;
            then();
        }
    }

    private Lifetime BlockUntilDialog(float seconds, Action onTimeOut)
    {
        preparingDialog?.End();
        return preparingDialog = lifetime.WaitForService(services, null, seconds, onTimeOut);
    }

    private void ShowTierIfNew()
    {
        if (
            RunningEvent is { enabledLeaderboard: true }
            && !IsLeaderboardHidden
            && !VantorPlayerPrefs.GetLeaderboardNewTierSeen()
        )
            services.presentationManager.QueuePresentation(new TierDivisionPresentation(services));
    }

    /// <summary>
    /// If the game was asleep when the event ended, it still has the player's old record, without their final place.
    /// </summary>
    private IEnumerator LearnFinalPlace(Lifetime waiting, Action then)
    {
        if (services.userData is not { UserLeaderboardEndEventDate: > 0, UserRewardedLeaderboardNextTier: null or "" })
        {
            then();
            yield break;
        }

        while (services.actionManager.IsProcessingRequest)
            yield return null;
        ReloadPlayer(hasLoaded =>
        {
            if (!waiting.HasEnded)
                (hasLoaded ? then : ShowLeaderboardError)();
        });
    }

    private void ShowLeaderboardError()
    {
        preparingDialog?.End();
        services.ShowServiceError(services.shared.localizedLeaderboardService);
    }

    /// <summary>The friends are an extra: whatever goes wrong, the results come without them.</summary>
    private void FetchFinalFriends(Lifetime waiting, AccountService accounts)
    {
        var player = services.userData;
        if (player.UserLeaderboardVersion < 0 || ServiceLocator.Get<PlayFabService>() is not { } hosted)
        {
            GoOnAlone();
            return;
        }

        waiting.After(SecondsForExtras, GoOnAlone);
        waiting.Follow(accounts, nameof(accounts.onSignInPlayFabWithFacebookError), GoOnAlone);
        waiting.Follow(accounts, nameof(accounts.onSignInPlayFabWithFacebookSuccess), () =>
            hosted.FetchFriends(
                waiting,
                player.UserLeaderboardStatisticName ?? "",
                player.UserLeaderboardVersion,
                rows => ShowLeaderboardResultsDialog(rows.Count > 1 ? rows : null),
                _ => GoOnAlone()
            )
        );
        accounts.SignInPlayFabWithFacebook();

        void GoOnAlone() => ShowLeaderboardResultsDialog(null);
    }

    private void OpenResultsDialog(IReadOnlyList<HostedLeaderboardEntry>? friends) =>
        services.ShowDialog<LeaderboardResultsDialog>(dialog =>
        {
            leaderboardResultsDialog = dialog;
            dialog.onContinuePress += config => services.CloseDialog(dialog, () => ShowCollectEventRewardsDialog(config));
            dialog.Init(services, friends);
        });

    private void CollectWithoutStandings(string? tierConfigId)
    {
        var waiting = BlockUntilDialog(SecondsForStandings, () => Collect(null));
        services.backendManager.FetchLeaderboardConfig(
            waiting,
            tierConfigId,
            services.userData.UserLeaderboardMissedRewardConfigID,
            config => Collect(rewardedLeaderboardConfig = config),
            _ => Collect(null),
            "Error trying to Fetch Missing Rewarded Leaderboard Config"
        );
    }

    private void Collect(LeaderboardConfig? config)
    {
        preparingDialog?.End();
        ShowCollectEventRewardsDialog(config);
    }
}
