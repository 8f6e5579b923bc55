/*
 * Hooks the leaderboards into the server's events, calls and routes at registration; Leaderboards
 * itself keeps the scores and settles the rounds. Entering an event joins its board, each later
 * batch passes on the new score, and claiming an event collects the prizes. Sign-in settles a
 * round that is over and reports the result. If the content has no leaderboards, only the tables
 * and the clean-up after a reset are registered.
 */
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Tessaro.Core;

namespace Vantor.Server;

/// <summary>Connects the leaderboards with the rest of the server, and tells the game the player's standing when it signs in.</summary>
internal sealed class LeaderboardFeature : IServerFeature
{
    /// <summary>The reward id of a leaderboard that there isn't.</summary>
    private const long None = -1;

    public void Register(FeatureRegistry server)
    {
        server.AddTables(ScoreTable.Statements);
        // Scores are kept by uid in tables of their own, so a reset player would otherwise stay on
        // the boards with the old score.
        server.PlayerReset += player =>
            player.Write(database =>
            {
                database.Execute("DELETE FROM scores WHERE uid = $1", player.Uid);
                database.Execute("DELETE FROM hostedStatistics WHERE uid = $1", player.Uid);
            });
        if (server.Leaderboards is not { } boards)
            return;

        FollowEvents(server, boards);
        new BoardCalls(boards, server.Database).Register(server.Calls);
        new TierCalls(boards, server.Content).Register(server.Calls);
        server.Calls.AddToOpenReply(SettingsCalls.Path, (reply, _) =>
        {
            reply["leaderboardEnabled"] = true;
            reply["hideLeaderboard"] = false;
        });
        // StandingOf may store a result here, so signing in can be the call that settles a round.
        server.Calls.AddToReply(SignInCalls.Path, (reply, player, now) =>
            TellStanding(reply, boards.StandingOf(player, now), boards, server.Content)
        );
        // Only names in the content's avatar list reach the disk; others get a 404. The path is
        // made absolute because Results.File looks for a relative one in the web root.
        server.MappingRoutes += routes =>
            routes.MapGet($"/{LeaderboardContent.AvatarFolder}/{{name}}.png", (string name) =>
                boards.Content.GetAvatars().Contains(name)
                    ? Results.File(
                        Path.GetFullPath(Path.Combine(server.Settings.Content, LeaderboardContent.AvatarFolder, $"{name}.png")),
                        "image/png"
                    )
                    : Results.NotFound()
            );
    }

    private static void FollowEvents(FeatureRegistry server, Leaderboards boards)
    {
        server.Events.Listing += (element, round) =>
        {
            element["enableLeaderboard"] = true;
            element["tierDataId"] = round.ContentId;
            // Parsed from the digits after the content id's prefix, so an id without a number
            // there would throw.
            element["leaderboardRewardsId"] = Leaderboards.RewardIdOf(round.ContentId);
        };
        server.Events.Entered += (player, visit) =>
        {
            // Join has to come first: Score ignores a visit whose round isn't the one in the
            // player's standing. Entering the same round again changes nothing, while a new round
            // starts at score 0 and sends uncollected prizes by mail.
            boards.Join(player, visit.Round);
            boards.Score(player, visit);
        };
        server.BatchRepeated += game =>
        {
            // There may be no visit for this content, and then no score changes. Score writes only
            // a higher value, so repeating it does no harm.
            if (server.Events.VisitOf(game.Player, game.ContentId) is { } visit)
                boards.Score(game.Player, visit);
        };
        server.Events.Claimed += (replay, _) =>
        {
            // CollectPrizes gives nothing before the round is settled or on a second claim, so
            // this needs no check of its own. It also moves the player to the next tier, but
            // leaves the paying to this loop.
            foreach (var (currencyId, amount) in boards.CollectPrizes(replay.Player, replay.Now))
                replay.Game.Currencies.AddCurrencyAmount(currencyId, amount);
        };
    }

    /// <summary>Final standings are kept for good, so a player never misses one.</summary>
    private static void TellStanding(JsonObject reply, Standing standing, Leaderboards boards, ContentLibrary content)
    {
        var round = standing.Round;
        // The sign-in reply must already hold these objects, as the lines here only fill them and
        // would throw on a missing one.
        reply["playfabMetaData"]!["leaderboardStatisticName"] = Leaderboards.Statistic;
        reply["user"]!["playfabData"]!["statisticName"] = Leaderboards.Statistic;
        reply["user"]!["playfabData"]!["leaderboardVersion"] = round?.Version();
        // Until the round is settled, the rank is -1 and the next tier empty; a settled first
        // place has rank 0. A player without a round gets empty texts, -1 as reward id and 0 as
        // end date. The current tier goes through GetTier, so one that the content has dropped is
        // reported as the lowest.
        reply["user"]!["leaderboardData"] = new JsonObject
        {
            ["currentTier"] = boards.GetTier(standing.Tier).Id,
            ["nextTier"] = standing.Result?.NextTier ?? "",
            ["currentRank"] = standing.Result?.Position ?? None,
            ["currentLeaderboardTierId"] = round?.ContentId ?? "",
            ["currentLeaderboardRewardId"] = round is null ? None : Leaderboards.RewardIdOf(round.ContentId),
            ["dataVersion"] = round is null ? "" : content.Version,
            ["missedLeaderboardTierId"] = "",
            ["missedLeaderboardRewardId"] = None,
            ["missedDataVersion"] = "",
            ["eventEndDate"] = round is null ? 0 : round.End.ToUnixSeconds(),
            ["globalLeaderboardProcessTime"] = boards.Content.SecondsToSettle,
            ["tierHistory"] = new JsonArray([
                .. standing.History.Select(finish => new JsonObject { ["tier"] = finish.Tier, ["rank"] = finish.Position }),
            ]),
        };
    }
}
