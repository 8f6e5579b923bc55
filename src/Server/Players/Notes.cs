using System.Globalization;

namespace Vantor.Server;

/// <summary>
/// What the server noted about a player: texts of one kind, by key. They know what is new since they were last stored.
/// </summary>
public sealed class Notes(string kind)
{
    internal const int BytesBesideLetters = 100;

    private readonly Dictionary<string, string> texts = [];
    private readonly Dictionary<string, string?> changes = [];

    public string Kind => kind;

    public IReadOnlyDictionary<string, string> Texts => texts;

    /// <summary>About how many bytes the texts take up in memory.</summary>
    internal long Size => texts.Sum(static text => SizeOf(text.Key, text.Value));

    /// <summary>Null where there is none, and to remove one.</summary>
    public string? this[string key]
    {
        get => texts.GetValueOrDefault(key);
        set
        {
            if (texts.GetValueOrDefault(key) == value)
                return;

            if (value is null)
                texts.Remove(key);
            else
                texts[key] = value;
            changes[key] = value;
        }
    }

    /// <summary>Removes all texts, or those whose keys begin like this.</summary>
    public void Clear(string prefix = "")
    {
        foreach (var (key, _) in StartingWith(prefix).ToArray())
            this[key] = null;
    }

    public IEnumerable<KeyValuePair<string, string>> StartingWith(string prefix) =>
        texts.Where(text => text.Key.StartsWith(prefix, StringComparison.Ordinal));

    internal static long SizeOf(string key, string text) => BytesBesideLetters + sizeof(char) * ((long)key.Length + text.Length);

    internal void Load(string key, string text) => texts[key] = text;

    /// <summary>What is new; from now on it counts as stored.</summary>
    internal KeyValuePair<string, string?>[] TakeChanges()
    {
        KeyValuePair<string, string?>[] taken = [.. changes];
        changes.Clear();
        return taken;
    }
}

/// <summary>Points in time that the server keeps for a player, by key.</summary>
internal sealed class Times(Notes notes)
{
    /// <summary>Null where there is none, and to remove one.</summary>
    public DateTime? this[string key]
    {
        get => notes[key] is { } ticks ? new DateTime(long.Parse(ticks, CultureInfo.InvariantCulture), DateTimeKind.Utc) : null;
        set => notes[key] = value?.Ticks.ToString(CultureInfo.InvariantCulture);
    }

    public void Clear(string prefix = "") => notes.Clear(prefix);
}
