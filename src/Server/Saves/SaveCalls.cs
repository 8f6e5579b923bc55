using System.Text.Json;
using System.Text.Json.Nodes;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>Takes a batch: repeats its actions, stores the game's own keys, and tells the game where its amounts are wrong.</summary>
internal sealed class SaveCalls : IServerFeature
{
    public const string Path = "service/saveUser";

    private const int LongestToken = 100;

    /// <summary>More of a game's own don't fit into one call, and an hour of hasty clicks brings half of it.</summary>
    private const int MostActions = 75_000;

    /// <summary>These decide what later actions pay, and no correction can move them.</summary>
    private static readonly string[] DecisiveEndings =
    [
        "." + UpgradeableCurrencySavedData.UPGRADE_LEVEL,
        "." + BusinessSavedData.PROGRESSION,
        "." + BusinessSavedData.IS_AUTOMATED,
        "." + ContentSavedData.CURRENT_SEASON_INDEX,
    ];

    public void Register(FeatureRegistry server) =>
        server.Calls.Add(Path, (player, fields, now) => SaveUser(server, player, fields, now));

    private static JsonObject SaveUser(FeatureRegistry server, Player player, CallFields fields, DateTime now)
    {
        var token = fields["token"];
        if (token.Length is 0 or > LongestToken)
            throw RefusedException.MalformedData("The batch has no usable token");
        if (player.Batches.FindReply(token) is { } known)
            return known;

        var actions = CallFields.Read(() =>
            JsonElement.Parse(fields["actions"]).EnumerateArray().Select(entry => new SentAction(entry)).ToArray()
        );
        var beginnings = actions.Count(action => action.Name == nameof(VantorBeginContentAction));
        if (beginnings > 1 || actions.Length > MostActions)
            throw RefusedException.InvalidActions("The batch is endless, or begins more than one content");

        // A game that begins a content has no state of it yet: it waits for the one in the answer.
        var sent =
            beginnings == 0 && player.ContentId is not null
                ? CallFields.Read(() => SentState.Read(fields["userDelta"], fields["checksum"]))
                : null;
        using var replay = new BatchReplay(server, player, sent, now);
        var reply = new JsonObject { ["results"] = Take(replay, actions) };

        player.Timeline.NoteBatch(beginsContent: beginnings > 0);
        player.LastPlayed = now.ToUnixSeconds();
        player.Batches.Add(token, reply);
        return reply;
    }

    private static JsonObject Take(BatchReplay replay, SentAction[] actions)
    {
        var player = replay.Player;
        foreach (var action in actions)
            replay.Repeat(action);
        replay.CloseGame();

        var corrections = new JsonObject();
        if (replay.Sent is { } sent)
        {
            player.State.TakeOver(sent, player.ContentId!, replay.Server.KeptFields);
            corrections = new Corrections(player.State, replay.Rounding).Compare(sent, player.ContentId!);
        }

        JsonArray answers = [.. actions.Where(action => action.WantsAnswer).Select(action => action.MakeAnswer())];
        return new()
        {
            ["actionData"] = answers,
            ["isOutOfSync"] = replay.Sent is not null && IsOutOfSync(replay, replay.Sent),
            ["overflow"] = corrections,
        };
    }

    /// <summary>A game that differs in more than amounts plays on, and gets the server's state at its next start.</summary>
    private static bool IsOutOfSync(BatchReplay replay, SentState sent)
    {
        var player = replay.Player;
        foreach (var (key, text) in sent.Values)
        {
            if (
                player.State[key] is not { } kept
                || kept == text
                || !IsDecisive(key)
                || PlayerState.IsOfAnotherContent(key, player.ContentId)
            )
                continue;

            if (!replay.Server.Database.IsShared) // there, a visitor could fill the disk with it
                Log.Warning($"The game of player {player.Uid} differs from the server, which has {key} = {kept}.");
            return true;
        }

        return false;
    }

    private static bool IsDecisive(string key) =>
        key.Contains($".{SeasonSavedData.GOAL_INDEX}.", StringComparison.Ordinal)
        || Array.Exists(DecisiveEndings, ending => key.EndsWith(ending, StringComparison.Ordinal));
}
