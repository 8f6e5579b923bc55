/*
 * Answers two leaderboard calls: one pages through the whole ranking, the other shows the rows
 * around the caller. Both let Rank build the full list anew from the profiles and their scores,
 * then cut their window out of it. Register has to run first, for it sets the server whose
 * database Rank and NewestVersion read.
 */
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>The boards of the hosted backend. Everybody on this server who has joined the social network is a friend.</summary>
internal sealed partial class HostedBoards : IServerFeature
{
    private const int MostRows = 100;

    private FeatureRegistry server = null!;

    public void Register(FeatureRegistry server)
    {
        this.server = server;
        server.Calls.Add("hosted/getLeaderboard", GetLeaderboard);
        server.Calls.Add("hosted/getFriendLeaderboard", GetFriendLeaderboard);
    }

    private JsonObject GetLeaderboard(Player player, CallFields fields, DateTime now) =>
        HostedCalls.Reply(Rank(fields, now).Skip(fields.Number("start", int.MaxValue)).Take(fields.Number("count", MostRows)));

    private JsonObject GetFriendLeaderboard(Player player, CallFields fields, DateTime now)
    {
        var (rows, count) = (Rank(fields, now), fields.Number("count", MostRows));
        // With 30 rows, a count of 10 and the player at index 28, 28 - 5 = 23 is clamped to 20, so
        // rows 20 to 29 are sent. A player without a row has index -1 and gets the top.
        var own = rows.FindIndex(row => row.PlayerId == HostedCalls.IdOf(player.Uid));
        return HostedCalls.Reply(rows.Skip(Math.Clamp(own - count / 2, 0, Math.Max(0, rows.Count - count))).Take(count));
    }

    private List<HostedLeaderboardEntry> Rank(CallFields fields, DateTime now)
    {
        var statistic = fields["statistic"];
        // A missing or empty version means the newest one, but text that is no whole number means
        // version 0.
        var version = fields.Get("version").Length > 0 ? fields.Number("version", int.MaxValue) : NewestVersion(statistic);
        var rows = server.Database.Read(database =>
            database.Select(
                row => new HostedLeaderboardEntry(
                    HostedCalls.IdOf(row.GetInt64(0)),
                    0,
                    int.CreateSaturating(row.GetDouble(1)),
                    row.GetString(2),
                    row.GetString(3)
                ),
                """
                SELECT profile.uid, COALESCE(score.value, 0), profile.name, profile.avatar FROM hostedProfiles profile
                LEFT JOIN hostedStatistics score ON score.statistic = $1 AND score.version = $2 AND score.uid = profile.uid
                """,
                statistic,
                version
            )
        );
        // Has to come before the sort, which numbers the rows from 0.
        AddPlayedFriends(rows, statistic, version, now);
        return [.. rows.OrderByDescending(row => row.Value).Select((row, position) => row with { Position = position })];
    }

    /// <summary>
    /// MAX gives NULL for a statistic without rows, which is no long and so becomes version 0.
    /// </summary>
    private int NewestVersion(string statistic) =>
        server.Database.Read(database =>
            database.Find("SELECT MAX(version) FROM hostedStatistics WHERE statistic = $1", statistic)
        )
            is long newest
            ? (int)newest
            : 0;
}
