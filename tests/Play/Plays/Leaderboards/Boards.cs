using Vantor.Server;

namespace Vantor.Play;

/// <summary>What the leaderboards' plays do again and again.</summary>
internal static class Boards
{
    /// <summary>Puts other players on the board of the lowest tier.</summary>
    public static void AddPlayers(Player player, IEnumerable<(long Score, string Name, string Avatar)> others) =>
        player.Server.Database.Write(database =>
        {
            foreach (var (index, other) in others.Index())
            {
                var uid = 1000 + index;
                database.Execute(
                    "INSERT INTO scores VALUES ($1, $2, 'Rookie', $3)",
                    uid,
                    player.FairRound().BoardKey(),
                    other.Score
                );
                database.Execute(
                    "INSERT INTO records VALUES ($1, 'fact', 'shownName', $2), ($1, 'fact', 'avatar', $3)",
                    uid,
                    other.Name,
                    other.Avatar
                );
            }
        });

    /// <summary>As if the player had collected so many tickets.</summary>
    public static void Score(Player player, long tickets) =>
        player.Server.WithPlayer(record =>
        {
            var server = player.Server.Game.Features;
            server.Leaderboards!.Score(record, server.Events.VisitOf(record, Fair.ContentId)! with { Score = tickets });
        });

    public static LeaderboardDialog Open(Player player)
    {
        player.Tap("leaderboardButton");
        return player.See<LeaderboardDialog>();
    }

    /// <summary>Waits until the list is there and stands still.</summary>
    public static List<LeaderboardEntryBase> Rows(
        Player player,
        TabbedLeaderboardDialog dialog,
        LeaderboardState state = LeaderboardState.Ranked
    )
    {
        player.WaitUntil(() => dialog.currentLeaderboardState == state, $"the list {state}");
        player.Wait(0.7f);
        var list = state is LeaderboardState.Ranked ? dialog.rewardedList : dialog.friendsList;
        return [.. list.Views.OfType<LeaderboardListingView>().Select(row => row.leaderboardEntry)];
    }

    /// <summary>From the friends' tab through the social network's sign-in.</summary>
    public static void SignIn(Player player, string button = "loginButton", bool togglesFriends = false)
    {
        player.Tap(button);
        player.Wait(1);
        player.Fill("playerName", "Night Mayor");
        if (togglesFriends)
            player.Tap("findFriends");
        player.Tap("signInButton");
    }

    /// <summary>From the next start on, the server keeps the tiers' boards to itself.</summary>
    public static void Hide(Player player) =>
        player.Server.Game.Features.Calls.AddToOpenReply(SettingsCalls.Path, (reply, _) => reply["hideLeaderboard"] = true);
}
