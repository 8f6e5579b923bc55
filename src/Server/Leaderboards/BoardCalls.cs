/*
 * Answers two calls, one for the top and the surroundings of a rank in a chosen tier, the other
 * for the surroundings of the player's own place. Both get the standing from Leaderboards first,
 * which settles a round that is over, and then build their rows in GetRows. That takes a page of
 * the board, and joins the made-up names of rivals and the stored profiles of players to it.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Hands out pages of the round that the signed-in player has joined, whichever player a call names.</summary>
internal sealed class BoardCalls(Leaderboards boards, Database database)
{
    private const int MostRows = 500;
    private const int RowsOfResult = 200;

    public void Register(CallTable calls)
    {
        calls.Add(LeaderboardCalls.GET_LEADERBOARD_CALL, GetLeaderboard);
        // Shows the tier in which the standing was played, centred on the player: at position 250,
        // the 200 rows are 150 to 349.
        calls.Add(LeaderboardCalls.GET_END_OF_EVENT_RESULT_CALL, (player, _, now) =>
        {
            var standing = boards.StandingOf(player, now);
            return new JsonObject { ["surroundingPlayers"] = GetRows(player, standing, standing.Tier, null, RowsOfResult, now) };
        });
    }

    private JsonObject GetLeaderboard(Player player, CallFields fields, DateTime now)
    {
        var (standing, tier) = (boards.StandingOf(player, now), fields["tier"]);
        // The top page is asked for by its middle. With 5 rows that is position 2, and
        // Board.Around starts at 2 - 2 = 0. A near page of 5 rows at rank 10 covers 8 to 12.
        var (top, near) = (fields.Number("topNum", MostRows), fields.Number("nearNum", MostRows));
        return new JsonObject
        {
            ["leaderboard"] = new JsonObject
            {
                ["top"] = GetRows(player, standing, tier, top / 2, top, now),
                ["near"] = GetRows(player, standing, tier, fields.Number("rank"), near, now),
            },
        };
    }

    /// <param name="middle">Null for the player's own position.</param>
    private JsonObject GetRows(Player player, Standing standing, string tierId, int? middle, int count, DateTime now)
    {
        var rows = new JsonObject();
        // Without a round there is no board to look at, as Look needs one.
        if (standing.Round is not { } round || count == 0)
            return rows;

        // An unknown tier id gives the lowest tier.
        var tier = boards.GetTier(tierId);
        // Around copies its rows into a new list, which may outlive the board; the board itself
        // must not leave this callback. In a tier other than their own, the player's position is
        // where their score would stand.
        var page = boards.Look(player, standing, tier, now, board =>
            board.Around(middle ?? board.PositionOf(new(player.Uid, standing.Score)), count)
        );
        // Must get the same content, tier and round as in Look. The dice then fall alike, and each
        // negative id leads back to the rival that was ranked: -1 is index 0, -2 is index 1.
        var rivals = new Rivals(boards.Content, tier, round);
        var profiles = ReadProfiles(page.Select(row => row.Contestant.Id));
        foreach (var (position, contestant) in page)
        {
            var (name, avatar) = contestant.IsRival
                ? (rivals[contestant].Name, rivals[contestant].AvatarUrl)
                : (boards.Content.PlayerName.Replace("{0}", $"{contestant.Id}", StringComparison.Ordinal), "");
            // Formatted without the server's culture, since some cultures write another minus sign
            // and rivals have keys such as player-1. Ranks count from 0.
            rows[FormattableString.Invariant($"player{contestant.Id}")] = new JsonObject
            {
                ["facebookName"] = profiles.GetValueOrDefault((contestant.Id, "shownName"), ""),
                ["facebookAvatar"] = profiles.GetValueOrDefault((contestant.Id, "avatar"), ""),
                ["userName"] = name,
                ["userAvatar"] = avatar,
                ["score"] = contestant.Score.ToString(CultureInfo.InvariantCulture),
                ["rank"] = position,
            };
        }

        return rows;
    }

    /// <summary>
    /// Read for each page, so that players who leave the social network lose their name and picture at once. Both are cut to a
    /// sane length.
    /// </summary>
    private Dictionary<(int Uid, string Key), string> ReadProfiles(IEnumerable<int> uids) =>
        database
            .Read(connection =>
                connection.Select(
                    row => KeyValuePair.Create((row.GetInt32(0), row.GetString(1)), row.GetString(2)),
                    """
                    SELECT uid, key, substr(value, 1, 300) FROM records
                    WHERE uid IN (SELECT value FROM json_each($1)) AND kind = 'fact' AND key IN ('shownName', 'avatar')
                    """,
                    JsonSerializer.Serialize(uids)
                )
            )
            .ToDictionary();
}
