using Tessaro.Engine;

namespace Vantor;

/// <summary>Keeps the player's own row of each tab, and shows it in the bar below the list.</summary>
public sealed partial class LeaderboardDialog
{
    [Authored]
    private LeaderboardPlayerBar playerBar = null!;

    private LeaderboardEntryExtended? thisUserEntry;
    private LeaderboardEntryExtended? entryAmongFriends;

    /// <summary>Tells the player's place, counted from 1.</summary>
    public event Action<long>? onUserPositionReceived;

    private ref LeaderboardEntryExtended? EntryOfTab => ref IsOnRankedTab ? ref thisUserEntry : ref entryAmongFriends;

    /// <summary>Takes the player's row of the open tab.</summary>
    public void LoadPlayerBarContainer(LeaderboardEntryBase entry)
    {
        var tier = IsOnRankedTab ? playerTierConfig : null;
        var bracketId = tier?.rewardBracketsConfig.Find(bracket => bracket.Holds(entry.position))?.rewardBracketId ?? "";
        EntryOfTab = new LeaderboardEntryExtended(entry)
        {
            bracketId = bracketId,
            playerRewardsIcon = leaderboardData.leaderboardRewardBracketsData.GetRewardSprite(bracketId),
            scoreIcon = leaderboardData.GetScoreIcon(services.userData.leaderboardStatisticName),
        };
        playerBar.Show(EntryOfTab);
        ReportPlace(entry.placement);
    }

    /// <param name="tier">Null among friends, where nobody moves.</param>
    public void SetPlayerMovementArrowAndLabel(LeaderboardTierConfig? tier, long position)
    {
        EntryOfTab?.tiersToMove = tier?.GetTiersToMove(position) ?? 0;
        playerBar.Show(EntryOfTab);
    }

    /// <summary>The picture goes to the row that asked for it, whichever tab is open when it comes.</summary>
    public void LoadPlayerPhoto(string address)
    {
        var own = EntryOfTab;
        avatars.Load(address, picture =>
        {
            own?.playerAvatarIcon = picture;
            playerBar.Show(EntryOfTab);
        });
    }

    private void ReportPlace(long placement)
    {
        var (eventName, boardSize) = IsOnRankedTab
            ? (UIEventTypes.LEADERBOARD_REWARDED_POSITION, TierSize)
            : (UIEventTypes.LEADERBOARD_FRIENDS_POSITION, friendsLeaderboardSize);
        services.SendLeaderboardEvent(eventName, $"|{placement:00000}|{boardSize:00000}");
        onUserPositionReceived?.Invoke(placement);
    }
}
