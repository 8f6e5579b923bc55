using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>A player's state as the game sends it: a text for each save key.</summary>
public sealed class PlayerState
{
    private const string ContentIds = "VantorContent";

    /// <summary>What the sign-in tells; the game's own copy is newer.</summary>
    private static readonly HashSet<string> SignInKeys = ["uid", "sessionKey", "isNew", "seedToken", "contentId"];

    private SortedDictionary<string, string> values = new(StringComparer.Ordinal);

    public string? this[string key]
    {
        get => values.GetValueOrDefault(key);
        internal set => values[key] = value!;
    }

    /// <summary>Takes over the game's state of the content that it plays. What the player left in other contents stays.</summary>
    internal void TakeOver(JsonElement sent, string? contentId)
    {
        var taken = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var (key, value) in values)
            if (IsOfAnotherContent(key, contentId)) taken[key] = value;
        foreach (var entry in sent.EnumerateObject())
            if (!IsOfAnotherContent(entry.Name, contentId)) taken[entry.Name] = entry.Value.GetString() ?? "";
        values = taken;
    }

    internal void Add(string key, double delta) =>
        values[key] = VantorGameSave.FormatVantorDoubleSave(ReadNumber(key) + delta);

    /// <summary>Everything that the game needs to go on with a content, each value in its own kind.</summary>
    internal JsonObject Tell(string contentId)
    {
        var told = new JsonObject();
        foreach (var (key, value) in values)
            if (!SignInKeys.Contains(key) && !key.EndsWith(".payoutPerSecond") && !IsOfAnotherContent(key, contentId))
                told[key] = InItsKind(value);
        return told;
    }

    private static bool IsOfAnotherContent(string key, string? contentId)
    {
        var owner = key.Split('.', 2)[0];
        return owner.StartsWith(ContentIds, StringComparison.Ordinal) && owner != contentId;
    }

    /// <summary>A text that a number or a truth would not have is a text.</summary>
    private static JsonNode InItsKind(string value)
    {
        if (value is "true" or "false") return value == "true";
        if (long.TryParse(value, CultureInfo.InvariantCulture, out var whole) && whole.ToString(CultureInfo.InvariantCulture) == value) return whole;
        if (double.TryParse(value, CultureInfo.InvariantCulture, out var real) && double.IsFinite(real)
            && (VantorGameSave.FormatVantorDoubleSave(real) == value || real.ToString("G15", CultureInfo.InvariantCulture) == value))
        {
            return real;
        }

        return value;
    }

    private double ReadNumber(string key) =>
        values.TryGetValue(key, out var text) && double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
