namespace Vantor.Server;

/// <summary>The gang plays along on the friends' boards, in the same way as the rivals do in the tiers.</summary>
internal sealed partial class HostedBoards
{
    /// <summary>A friend's week is better or worse than usual by up to this share.</summary>
    private const double Luck = 0.2;

    /// <summary>Adds the gang, whose scores the server makes up.</summary>
    private void AddPlayedFriends(List<HostedLeaderboardEntry> rows, string statistic, int version, DateTime now)
    {
        if (statistic != Leaderboards.Statistic || server.Leaderboards is not { } boards)
            return;
        if (server.Events.Schedule.ContentIds.FirstOrDefault() is not { } contentId)
            return;

        // A version is a round's start, rounded down to the minute. Without any score yet it is 0.
        var named = DateTime.UnixEpoch.AddMinutes(version + 1d);
        var round = server.Events.Schedule.RoundAt(contentId, version > 0 && named < now ? named : now);
        var dice = Rival.DiceFor(round.BoardKey());
        foreach (var friend in boards.Content.Friends)
        {
            var played = new Rival(
                friend.Name,
                friend.Avatar,
                friend.Score * double.Lerp(1 - Luck, 1 + Luck, dice.NextDouble()),
                dice
            );
            rows.Add(
                new(
                    $"gang{friend.Name}",
                    0,
                    StatisticValue.Encode(played.ScoreAt(round.ShareGone(now))),
                    played.Name,
                    played.AvatarUrl
                )
            );
        }
    }
}
