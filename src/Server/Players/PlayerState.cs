using System.Globalization;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>A player's state as the game sends it: a text for each save key.</summary>
public sealed class PlayerState
{
    private const string ContentIds = "VantorContent";

    /// <summary>What the sign-in tells. It isn't kept here: the game's own copy is newer, and the session's key is a secret.</summary>
    private static readonly HashSet<string> SignInKeys = ["uid", "sessionKey", "isNew", "seedToken", "contentId"];

    public string? this[string key]
    {
        get => Records[key];
        set => Records[key] = value;
    }

    internal Records Records { get; } = new("state");

    /// <summary>Takes over the game's state of the content that it plays. What the player left in other contents stays.</summary>
    internal void TakeOver(SentState sent, string? contentId)
    {
        foreach (
            var key in Records
                .Texts.Keys.Where(key => !sent.Values.ContainsKey(key) && !IsOfAnotherContent(key, contentId))
                .ToArray()
        )
            Records[key] = null;
        foreach (var (key, value) in sent.Values)
            if (!SignInKeys.Contains(key) && !IsOfAnotherContent(key, contentId))
                Records[key] = value;
    }

    internal void Add(string key, double delta) => this[key] = VantorGameSave.FormatVantorDoubleSave(ReadNumber(key) + delta);

    internal double ReadNumber(string key) =>
        double.TryParse(this[key], CultureInfo.InvariantCulture, out var number) && double.IsFinite(number) ? number : 0;

    /// <summary>Everything that the game needs to go on with a content, each value in its own kind.</summary>
    internal JsonObject Tell(string contentId)
    {
        var told = new JsonObject();
        foreach (var (key, value) in Of(contentId).OrderBy(entry => entry.Key, StringComparer.Ordinal))
            told[key] = InItsKind(value) switch
            {
                bool truth => truth,
                long whole => whole,
                double real => real,
                _ => value,
            };
        return told;
    }

    /// <summary>The same as the game has it.</summary>
    internal VantorGameSave ToSave(string contentId)
    {
        var save = new VantorGameSave();
        foreach (var (key, text) in Of(contentId))
        {
            switch (InItsKind(text))
            {
                case bool truth:
                    save.SetBool(key, truth);
                    break;
                case long whole:
                    save.SetLong(key, whole);
                    break;
                case double real:
                    save.SetDouble(key, real);
                    break;
                default:
                    save.SetString(key, text);
                    break;
            }
        }

        return save;
    }

    private IEnumerable<KeyValuePair<string, string>> Of(string contentId) =>
        Records.Texts.Where(entry => !IsOfAnotherContent(entry.Key, contentId));

    /// <summary>There are thousands of keys in each batch: nothing is made for them.</summary>
    private static bool IsOfAnotherContent(ReadOnlySpan<char> key, string? contentId) =>
        key.StartsWith(ContentIds, StringComparison.Ordinal) && !key[..Math.Max(0, key.IndexOf('.'))].SequenceEqual(contentId);

    /// <summary>A text that a number or a truth would not have is a text. Endless amounts are none: they would pay for everything.</summary>
    private static object InItsKind(string value)
    {
        if (value is "true" or "false")
            return value == "true";
        if (IsWhole(value) && long.TryParse(value, CultureInfo.InvariantCulture, out var whole))
            return whole;
        if (!double.TryParse(value, CultureInfo.InvariantCulture, out var real))
            return value;
        if (!double.IsFinite(real))
            return 0L;

        return VantorGameSave.FormatVantorDoubleSave(real) == value || real.ToString("G15", CultureInfo.InvariantCulture) == value
            ? real
            : value;
    }

    private static bool IsWhole(ReadOnlySpan<char> text)
    {
        var digits = text.StartsWith('-') ? text[1..] : text;
        return text is "0" || (digits.Length > 0 && digits[0] != '0' && !digits.ContainsAnyExceptInRange('0', '9'));
    }
}
