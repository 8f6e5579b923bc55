using System.Text.Json;
using System.Text.Json.Nodes;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>Keeps the state that the game sends with its actions, and answers the actions that ask for something.</summary>
internal sealed class SaveCalls(ContentLibrary content, bool allowsCheats)
{
    private const string BeginContent = nameof(VantorBeginContentAction);
    private const int LongestToken = 100;

    private static readonly HashSet<string> KnownActions =
    [
        .. typeof(IAction).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(IAction))).Select(type => type.Name),
    ];

    public JsonObject SaveUser(Player player, CallFields fields, DateTime now)
    {
        var token = fields["token"];
        if (token.Length is 0 or > LongestToken)
            throw new RefusedException("MALFORMED_DATA", "The batch has no usable token");
        if (player.Batches[token] is { } known)
            return JsonNode.Parse(known)!.AsObject();

        var reply = Take(player, JsonElement.Parse(fields["actions"]).EnumerateArray().ToArray(), fields, now);
        player.LastPlayed = GameServer.Milliseconds(now) / 1000;
        player.Batches[token] = reply.ToJsonString();
        return reply;
    }

    private JsonObject Take(Player player, JsonElement[] actions, CallFields fields, DateTime now)
    {
        // A game that begins a content has no state of it yet: it waits for the one in the answer.
        if (player.ContentId is { } contentId && !Array.Exists(actions, action => NameOf(action) == BeginContent))
            Check(player, contentId, actions, SentState.Read(fields["userDelta"], fields["checksum"]), now);

        var answers = actions
            .Where(action => action.GetProperty("requiresResponse").GetBoolean())
            .Select(action => Answer(player, action));
        return new()
        {
            ["results"] = new JsonObject
            {
                ["actionData"] = new JsonArray([.. answers]),
                ["isOutOfSync"] = false,
                ["overflow"] = player.TakeCorrections(),
            },
        };
    }

    /// <summary>Takes the game's state over, except for what the player has: that is what the actions cost and paid.</summary>
    private void Check(Player player, string contentId, JsonElement[] actions, SentState sent, DateTime now)
    {
        foreach (var action in actions)
            CheckName(NameOf(action));

        using var replay = TryMakeReplay(player, contentId, now);
        var isUnderstood = replay is not null;
        foreach (var action in actions)
            isUnderstood &= replay is not null && Repeat(replay, action);

        player.State.TakeOver(sent, contentId);
        if (!isUnderstood)
            return;

        foreach (var (key, amount) in replay!.GetAmounts())
            player.Settle(key, amount);
    }

    /// <summary>What the server can't repeat would let a game claim any amount: only a debug server believes it.</summary>
    private bool Repeat(BatchReplay replay, JsonElement action)
    {
        var isRepeated = replay.Repeat(action);
        if (isRepeated || allowsCheats)
            return isRepeated;

        throw new RefusedException("INVALID_ACTIONS", $"The server has no rule for {NameOf(action)}");
    }

    /// <summary>A state that can't be read must not keep the player from saving.</summary>
    private BatchReplay? TryMakeReplay(Player player, string contentId, DateTime now)
    {
        try
        {
            return new BatchReplay(content, contentId, player, now);
        }
        catch (Exception problem) when (problem is not RefusedException)
        {
            Log.Exception($"The state of player {player.Uid} can't be checked and is taken over as it is", problem);
            return null;
        }
    }

    private void CheckName(string? name)
    {
        if (name is null || !KnownActions.Contains(name) || (!allowsCheats && IsCheat(name)))
            throw new RefusedException("INVALID_ACTIONS", $"There is no action '{name}'");
    }

    private static bool IsCheat(string name) => name.Contains("Cheat", StringComparison.Ordinal) || name == "MaxAllCardsAction";

    private static string? NameOf(JsonElement action) => action.GetProperty("name").GetString();

    private JsonNode Answer(Player player, JsonElement action) =>
        NameOf(action) switch
        {
            BeginContent => Begin(player, action.GetProperty("data").GetProperty("contentId").GetString()!),
            var name => throw new RefusedException("INVALID_ACTIONS", $"No answer is known to {name}"),
        };

    private JsonObject Begin(Player player, string contentId)
    {
        var records = content.GetRecords(contentId);
        if (player.Begin(contentId))
            GiveStartingAmounts(player.State, records, contentId);
        return player.State.Tell(contentId);
    }

    private static void GiveStartingAmounts(PlayerState state, IDataManager records, string contentId)
    {
        foreach (var start in records.GetData<IContentData>(contentId).startingCurrencyAmounts)
        {
            var currency = records.GetData<ICurrencyData>(start.currencyId);
            var key = currency.isContentSpecific ? SavedDataUtilities.GetKey(contentId, currency.id) : currency.id;
            state.Add(SavedDataUtilities.GetKey(key, CurrencySavedData.AMOUNT), start.currencyAmount);
            if (currency is IUpgradeableCurrencyData)
                state[SavedDataUtilities.GetKey(key, UpgradeableCurrencySavedData.IS_UNLOCKED)] = "true";
        }
    }
}
