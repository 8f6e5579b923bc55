using System.Globalization;
using System.Text.Json.Nodes;
using Tessaro.Core;

namespace Vantor.Server;

/// <summary>A player's state: a text for each save key. <see cref="KeptFields"/> tells which keys the server writes, and which the game.</summary>
public sealed class PlayerState(Notes notes)
{
    /// <summary>How the id of every content begins; a number follows.</summary>
    public const string ContentIdPrefix = "VantorContent";

    /// <summary>What the sign-in tells. It isn't kept here: the game's own copy is newer, and the session's key is a secret.</summary>
    private static readonly HashSet<string> SignInKeys = ["uid", "sessionKey", "isNew", "seedToken", "contentId"];

    public string? this[string key]
    {
        get => notes[key];
        set => notes[key] = value;
    }

    /// <summary>How the save keys of a record begin: many records have a state for each content.</summary>
    internal static string KeyOf(IStaticData record, string contentId) =>
        record.isContentSpecific ? SavedDataUtilities.GetKey(contentId, record.id) : record.id;

    internal bool IsUnlocked(ICurrencyData card, string contentId) =>
        this[SavedDataUtilities.GetKey(KeyOf(card, contentId), UpgradeableCurrencySavedData.IS_UNLOCKED)] == "true";

    /// <summary>Takes over the game's own keys of the content that it plays. What the player left in other contents stays.</summary>
    internal void TakeOver(SentState sent, string contentId, KeptFields kept)
    {
        Remove(key => !sent.Values.ContainsKey(key) && IsTheGames(key));
        foreach (var (key, value) in sent.Values.Where(entry => IsTheGames(entry.Key)))
            notes[key] = value;

        bool IsTheGames(string key) => !kept.Covers(key) && !SignInKeys.Contains(key) && !IsOfAnotherContent(key, contentId);
    }

    /// <summary>Takes over the server's keys from the save that <see cref="ToSave"/> made and the replay has changed.</summary>
    internal void Keep(VantorGameSave save, string contentId, KeptFields kept)
    {
        Remove(key => !save.Values.ContainsKey(key) && IsTheServers(key));
        foreach (var (key, value) in save.Values)
        {
            if (IsTheServers(key))
                notes[key] = value.Text;
        }

        bool IsTheServers(string key) => kept.Covers(key) && !IsOfAnotherContent(key, contentId);
    }

    internal void Add(string key, double delta) => this[key] = VantorGameSave.FormatVantorDoubleSave(ReadNumber(key) + delta);

    /// <summary>
    /// A stored time can lie too far in the future only if the clock was set back since. The player would wait until it has caught
    /// up, or have a bonus until then, perhaps for years.
    /// </summary>
    /// <param name="field">the save key within the content</param>
    internal void LimitTime(string contentId, string field, DateTime latest)
    {
        var (key, limit) = (SavedDataUtilities.GetKey(contentId, field), UnixTime.ToMilliseconds(latest));
        if (ReadNumber(key) > limit)
            this[key] = limit.ToString(CultureInfo.InvariantCulture);
    }

    internal double ReadNumber(string key) => ToNumber(this[key]);

    /// <summary>0 for whatever is no finite number.</summary>
    internal static double ToNumber(string? text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number) ? number : 0;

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

    /// <summary>The server's keys, as the game has them.</summary>
    internal VantorGameSave ToSave(string contentId, KeptFields kept)
    {
        var save = new VantorGameSave();
        foreach (var (key, text) in Of(contentId).Where(entry => kept.Covers(entry.Key)))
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

    private void Remove(Func<string, bool> isGone)
    {
        foreach (var key in notes.Texts.Keys.Where(isGone).ToArray())
            notes[key] = null;
    }

    private IEnumerable<KeyValuePair<string, string>> Of(string contentId) =>
        notes.Texts.Where(entry => !IsOfAnotherContent(entry.Key, contentId));

    /// <summary>There are thousands of keys in each batch: nothing is made for them.</summary>
    internal static bool IsOfAnotherContent(ReadOnlySpan<char> key, string? contentId) =>
        key.StartsWith(ContentIdPrefix, StringComparison.Ordinal)
        && !key[..Math.Max(0, key.IndexOf('.'))].SequenceEqual(contentId);

    /// <summary>The bool or number that the text stands for, else the text. Infinite amounts would pay for everything.</summary>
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
