using System.Globalization;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>
/// The batches of this session that have been applied, so that one that arrives twice counts once. A game sends one batch at
/// a time and so waits only for the last reply; of the earlier batches the token is enough.
/// </summary>
internal sealed class AnsweredBatches(Notes notes)
{
    private const int RememberedTokens = 256;
    private const string CountKey = "count";
    private const string ReplyKey = "reply";

    private long Count => long.Parse(notes[CountKey] ?? "0", CultureInfo.InvariantCulture);

    /// <summary>Satisfies a game that waits for the answer to a batch.</summary>
    public static JsonObject EmptyReply() => new() { ["results"] = new JsonObject { ["actionData"] = new JsonArray() } };

    /// <returns>Null for a new batch.</returns>
    public JsonObject? FindReply(string token)
    {
        if (notes[KeyOf(Count)] == token)
            return JsonNode.Parse(notes[ReplyKey]!)!.AsObject();

        return notes.Texts.Any(entry => entry.Value == token && entry.Key is not (CountKey or ReplyKey)) ? EmptyReply() : null;
    }

    public void Add(string token, JsonObject reply)
    {
        notes[CountKey] = (Count + 1).ToString(CultureInfo.InvariantCulture);
        notes[KeyOf(Count)] = token;
        notes[ReplyKey] = reply.ToJsonString();
    }

    public void Clear() => notes.Clear();

    private static string KeyOf(long number) => (number % RememberedTokens).ToString(CultureInfo.InvariantCulture);
}
