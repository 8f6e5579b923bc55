namespace Vantor;

/// <summary>Where an event meets its leaderboard.</summary>
public sealed partial class EventManager
{
    private LeaderboardConfig? rewardedLeaderboardConfig;

    /// <summary>The player has tapped the bubble with the prizes.</summary>
    public void PrepareLeaderboardResultsDialog(string contentId)
    {
        eventRewardsContentId = contentId;
        ShowCollectEventRewardsDialog(null);
    }

    public void HandleLeaderboardButtonPressed() => OpenLeaderboardDialog();

    partial void OpenLeaderboardDialog();

    /// <summary>Gets the tiers and their prizes for the invitation, which opens even if they don't come.</summary>
    private void FetchLeaderboardConfig(ActiveEventData running, Action then) => then();
}
