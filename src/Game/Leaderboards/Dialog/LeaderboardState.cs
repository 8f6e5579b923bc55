/*
 * Names the tab a leaderboard dialog is on, with separate values while that tab's list is loading.
 */
namespace Vantor;

public enum LeaderboardState
{
    None = 0,
    LoadingRanked = 10,
    LoadingFriends = 11,
    Ranked = 20,
    Friends = 30,
}
