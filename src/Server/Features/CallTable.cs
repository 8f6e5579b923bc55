using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Answers a call that needs no sign-in.</summary>
internal delegate JsonObject OpenCall(CallFields fields, DateTime now);

/// <summary>Adds to a reply that another feature has made.</summary>
internal delegate void ReplyAddition(JsonObject reply, Player player, DateTime now);

/// <summary>Answers one call of a signed-in player; the time is the server's.</summary>
internal delegate JsonObject ServerCall(Player player, CallFields fields, DateTime now);

/// <summary>The calls that the server answers, by their paths, and what features add to the replies.</summary>
internal sealed class CallTable
{
    private readonly Dictionary<string, ServerCall> calls = [];
    private readonly Dictionary<string, OpenCall> openCalls = [];
    private readonly List<(string? Path, ReplyAddition Add)> additions = [];
    private readonly List<(string Path, Action<JsonObject, DateTime> Add)> openAdditions = [];

    public IEnumerable<string> Paths => openCalls.Keys.Concat(calls.Keys);

    /// <summary>All that the call changes of its player is stored before the reply leaves; nothing is if it throws.</summary>
    public void Add(string path, ServerCall call) => calls.Add(path, call);

    public void AddOpen(string path, OpenCall call) => openCalls.Add(path, call);

    /// <summary>Adds to the reply of a player's call, or to that of the sign-in.</summary>
    public void AddToReply(string path, ReplyAddition addition) => additions.Add((path, addition));

    /// <summary>Adds to the reply of every call that a signed-in player makes.</summary>
    public void AddToEveryReply(ReplyAddition addition) => additions.Add((null, addition));

    /// <summary>Adds to the reply of a call that knows no player, such as the game's settings.</summary>
    public void AddToOpenReply(string path, Action<JsonObject, DateTime> addition) => openAdditions.Add((path, addition));

    public bool IsOpen(string path) => openCalls.ContainsKey(path);

    public bool NeedsPlayer(string path) => calls.ContainsKey(path);

    public JsonObject AnswerOpen(string path, CallFields fields, DateTime now)
    {
        var reply = openCalls[path](fields, now);
        foreach (var addition in openAdditions.Where(addition => addition.Path == path))
            addition.Add(reply, now);
        return reply;
    }

    public JsonObject Answer(string path, Player player, CallFields fields, DateTime now) =>
        Complete(path, calls[path](player, fields, now), player, now);

    /// <summary>Lets the features add to a reply.</summary>
    public JsonObject Complete(string path, JsonObject reply, Player player, DateTime now)
    {
        foreach (var addition in additions.Where(addition => addition.Path is null ? NeedsPlayer(path) : addition.Path == path))
            addition.Add(reply, player, now);
        return reply;
    }
}

/// <summary>What a call brings along.</summary>
internal sealed class CallFields(IReadOnlyDictionary<string, string> values, Visitor? visitor = null)
{
    /// <summary>Null for a game in the same process.</summary>
    public Visitor? Visitor => visitor;

    /// <summary>Reads what the game has written. If that fails, the call is malformed, and not the server at fault.</summary>
    public static T Read<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception problem)
            when (problem is JsonException or FormatException or InvalidOperationException or KeyNotFoundException)
        {
            throw RefusedException.MalformedData(problem.Message);
        }
    }

    /// <exception cref="RefusedException">The call lacks the field.</exception>
    public string this[string name] =>
        values.TryGetValue(name, out var value)
            ? value
            : throw new RefusedException("MISSING_PARAMETERS", $"The call has no '{name}'");

    public string Get(string name, string otherwise = "") => values.GetValueOrDefault(name, otherwise);

    /// <returns>Null where the field is missing or no whole number from 0 on.</returns>
    public int? Number(string name) =>
        int.TryParse(Get(name), NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>The field's number, kept between 0 and the most; 0 where it is none.</summary>
    public int Number(string name, int most) => Math.Min(Number(name) ?? 0, most);

    public override string ToString() => string.Join('&', values.OrderBy(field => field.Key, StringComparer.Ordinal));
}
