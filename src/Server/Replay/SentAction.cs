using System.Text.Json;
using System.Text.Json.Nodes;
using Tessaro.Core;

namespace Vantor.Server;

/// <summary>One action of a batch. Reading a field that is missing or of another kind refuses the batch as malformed.</summary>
internal sealed class SentAction
{
    private Func<JsonNode> answer = () => new JsonObject();

    public SentAction(JsonElement entry)
    {
        Name = TextOf(entry, "name");
        Data = Field(entry, "data", JsonValueKind.Object);
        WantsAnswer = entry.TryGetProperty("requiresResponse", out var flag) && flag.ValueKind == JsonValueKind.True;
    }

    public string Name { get; }

    /// <summary>The action's public fields.</summary>
    public JsonElement Data { get; }

    public bool WantsAnswer { get; }

    /// <summary>When the game says that it happened; null for an action without a time.</summary>
    public DateTime? Time => Data.TryGetProperty("timestamp", out _) ? UnixTime.ToDateTime(Long("timestamp")) : null;

    public string Text(string field) => TextOf(Data, field);

    public int Int(string field) =>
        Field(Data, field, JsonValueKind.Number).TryGetInt32(out var number) ? number : throw Unusable(field);

    public long Long(string field) =>
        Field(Data, field, JsonValueKind.Number).TryGetInt64(out var number) ? number : throw Unusable(field);

    public double Number(string field) => NumberOf(Data, field);

    public bool Flag(string field) =>
        Data.TryGetProperty(field, out var value) && value.ValueKind is JsonValueKind.True or JsonValueKind.False
            ? value.GetBoolean()
            : throw Unusable(field);

    public List<SerializableCurrencyAmount> Amounts(string field) =>
        [
            .. Field(Data, field, JsonValueKind.Array)
                .EnumerateArray()
                .Select(entry => new SerializableCurrencyAmount(TextOf(entry, "currencyId"), NumberOf(entry, "amount"), 0)),
        ];

    /// <summary>What the game says that the action paid, by currency. It only tells which rolled results were drawn.</summary>
    public Dictionary<string, double> ClaimedRewards()
    {
        var claimed = new Dictionary<string, double>();
        foreach (var reward in Field(Data, "rewards", JsonValueKind.Object).EnumerateObject())
            claimed[CallFields.Read(() => reward.Name)] = NumberOf(reward.Value, "delta");
        return claimed;
    }

    /// <summary>Sets the answer for an action that wants one. It is made when the whole batch is in the player's state.</summary>
    public void AnswerWith(Func<JsonNode> makeAnswer) => answer = makeAnswer;

    public JsonNode MakeAnswer() => answer();

    private static string TextOf(JsonElement data, string field) =>
        CallFields.Read(() => Field(data, field, JsonValueKind.String).GetString()!);

    private static double NumberOf(JsonElement data, string field) =>
        Field(data, field, JsonValueKind.Number).TryGetDouble(out var number) && double.IsFinite(number)
            ? number
            : throw Unusable(field);

    private static JsonElement Field(JsonElement data, string field, JsonValueKind kind) =>
        data.ValueKind == JsonValueKind.Object && data.TryGetProperty(field, out var value) && value.ValueKind == kind
            ? value
            : throw Unusable(field);

    private static RefusedException Unusable(string field) =>
        RefusedException.MalformedData($"An action has no usable '{field}'");
}
