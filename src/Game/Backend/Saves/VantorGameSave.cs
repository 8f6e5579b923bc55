using System.Text;

namespace Vantor;

/// <summary>
/// The running game's save. It lives in memory: the game server keeps the player's state from one start to the next.
/// </summary>
/// <param name="fileEnd">Ends the binary form, so that a cut file is noticed.</param>
public sealed class VantorGameSave(int fileEnd = 17091988) : IKeyValueGameSave
{
    private readonly Dictionary<string, SavedValue> values = [];
    private string[]? sortedKeys;

    public bool isDirty { get; private set; }

    private string[] SortedKeys => sortedKeys ??= [.. values.Keys.Order(StringComparer.Ordinal)];

    internal IReadOnlyDictionary<string, SavedValue> Values => values;

    internal IEnumerable<KeyValuePair<string, SavedValue>> SortedValues
    {
        get
        {
            foreach (var key in SortedKeys)
                if (values.TryGetValue(key, out var value))
                    yield return new(key, value);
        }
    }

    /// <summary>The shortest text that reads back as the same number.</summary>
    public static string FormatVantorDoubleSave(double value) => SavedValue.Format(value);

    public IEnumerable<KeyValuePair<string, string>> GetIterator() =>
        SortedValues.Select(static pair => new KeyValuePair<string, string>(pair.Key, pair.Value.Text));

    public IEnumerable<KeyValuePair<string, string>> GetIteratorSorted() => GetIterator();

    public IEnumerable<string> GetKeysWhere(Predicate<string> predicate) => SortedKeys.Where(key => predicate(key));

    public void SetDirty() => isDirty = true;

    public void Clear()
    {
        values.Clear();
        sortedKeys = null;
    }

    public int GetInt(string key, int defaultValue) => checked((int)GetLong(key, defaultValue));

    public void SetInt(string key, int value) => SetLong(key, value);

    public long GetLong(string key, long defaultValue) => Get(key, SavedValue.Of(defaultValue)).Whole;

    public void SetLong(string key, long value) => Set(key, IsDouble(key) ? SavedValue.Of((double)value) : SavedValue.Of(value));

    public float GetFloat(string key, float defaultValue) => (float)GetDouble(key, defaultValue);

    public void SetFloat(string key, float value) => SetDouble(key, value);

    /// <summary>What came as a whole number or as text is a real number from now on.</summary>
    public double GetDouble(string key, double defaultValue)
    {
        if (!values.TryGetValue(key, out var value))
            Put(key, value = SavedValue.Of(defaultValue));
        else if (value.Kind is SavedKind.Long or SavedKind.String)
            values[key] = value = value.AsDouble();

        return value.Kind == SavedKind.Double ? value.Real : throw OfAnotherKind(key, value, SavedKind.Double);
    }

    public void SetDouble(string key, double value) => Set(key, SavedValue.Of(value));

    public bool HasBool(string key) => values.TryGetValue(key, out var value) && value.Kind == SavedKind.Bool;

    public bool GetBool(string key, bool defaultValue) => Get(key, SavedValue.Of(defaultValue)).Truth;

    public void SetBool(string key, bool value) => Set(key, SavedValue.Of(value));

    public string GetString(string key, string defaultValue) => Get(key, SavedValue.Of(defaultValue)).Text;

    public void SetString(string key, string value) =>
        Set(key, IsDouble(key) ? SavedValue.Of(value).AsDouble() : SavedValue.Of(value));

    public void RemoveIntKey(string key) => Remove(key, SavedKind.Long);

    public void RemoveLongKey(string key) => Remove(key, SavedKind.Long);

    public void RemoveFloatKey(string key) => Remove(key, SavedKind.Double);

    public void RemoveDoubleKey(string key) => Remove(key, SavedKind.Double);

    public void RemoveBoolKey(string key) => Remove(key, SavedKind.Bool);

    public void RemoveStringKey(string key) => Remove(key, SavedKind.String);

    /// <summary>Removes the key whatever kind of value it holds.</summary>
    public void Remove(string key)
    {
        if (values.Remove(key))
            sortedKeys = null;
    }

    public void Save(Stream stream)
    {
        using var writer = new BinaryWriter(stream);
        WriteSection(writer, SavedKind.Double, value => writer.Write(value.Real));
        WriteSection(writer, SavedKind.Long, value => writer.Write(value.Whole));
        WriteSection(writer, SavedKind.String, value => writer.Write(value.Text));
        WriteSection(writer, SavedKind.Bool, value => writer.Write(value.Truth));
        writer.Write(fileEnd);
        isDirty = false;
    }

    public void Load(Stream stream)
    {
        Clear();

        var reader = new BinaryReader(stream);
        ReadSection(reader, () => SavedValue.Of(reader.ReadDouble()));
        ReadSection(reader, () => SavedValue.Of(reader.ReadInt64()));
        ReadSection(reader, () => SavedValue.Of(reader.ReadString()));
        ReadSection(reader, () => SavedValue.Of(reader.ReadBoolean()));
        if (reader.ReadInt32() != fileEnd)
            throw new CorruptedFileException(); // the caller closes the stream

        reader.Dispose();
        isDirty = false;
    }

    /// <summary>
    /// A text for people. The program never reads it. It leaves out the session's key, with which anybody could speak for the
    /// player.
    /// </summary>
    public void SaveAsPlainText(Stream stream)
    {
        using var writer = new StreamWriter(stream, new UTF8Encoding(false)) { NewLine = "\n" };
        foreach (var kind in Enum.GetValues<SavedKind>())
        {
            var section = Section(kind).FindAll(static pair => pair.Key != "sessionKey");
            writer.WriteLine($"{kind.ToString().ToUpperInvariant()}: {section.Count}");
            foreach (var (key, value) in section)
                writer.WriteLine($"{key}: {value.PlainText}");
        }

        writer.Write(fileEnd);
    }

    private bool IsDouble(string key) => values.TryGetValue(key, out var value) && value.Kind == SavedKind.Double;

    private SavedValue Get(string key, SavedValue defaultValue)
    {
        if (!values.TryGetValue(key, out var value))
            Put(key, value = defaultValue);
        return value.Kind == defaultValue.Kind ? value : throw OfAnotherKind(key, value, defaultValue.Kind);
    }

    private void Set(string key, SavedValue value)
    {
        isDirty = true;
        if (!values.TryGetValue(key, out var old))
            Put(key, value);
        else if (!old.IsSame(value))
            values[key] = value;
    }

    private void Put(string key, SavedValue value)
    {
        values.Add(key, value);
        sortedKeys = null;
    }

    private void Remove(string key, SavedKind kind)
    {
        if (values.TryGetValue(key, out var value) && value.Kind == kind)
            Remove(key);
    }

    private List<KeyValuePair<string, SavedValue>> Section(SavedKind kind) => [.. values.Where(pair => pair.Value.Kind == kind)];

    private void WriteSection(BinaryWriter writer, SavedKind kind, Action<SavedValue> write)
    {
        var section = Section(kind);
        writer.Write(section.Count);
        foreach (var (key, value) in section)
        {
            writer.Write(key);
            write(value);
        }
    }

    private void ReadSection(BinaryReader reader, Func<SavedValue> read)
    {
        for (var left = reader.ReadInt32(); left > 0; left--)
            Put(reader.ReadString(), read());
    }

    private static ArgumentException OfAnotherKind(string key, SavedValue value, SavedKind wanted) =>
        new($"'{key}' is saved as {value.Kind} and can't be read as {wanted}.");
}

/// <summary>
/// A player's whole state as typed values by key, with a text of each. Reading an absent key stores its default,
/// so that the game server learns of it with the next batch.
/// </summary>
public interface IKeyValueGameSave : Tessaro.Services.GameSave.IKeyValueGameSave;

public static class VantorGameSaveUtilities
{
    /// <summary>The rest of every key that belongs to the id and the kind of value: for "Episode1.card." the cards' own ids.</summary>
    public static void GetSuffixValueByDataType(
        string id,
        string dataType,
        IKeyValueGameSave gameSave,
        out List<string> suffixValues
    )
    {
        var beginning = SavedDataUtilities.GetKey(SavedDataUtilities.GetKey(id, dataType), "");
        suffixValues =
        [
            .. gameSave
                .GetIterator()
                .Where(pair => pair.Key.Contains(beginning, StringComparison.Ordinal))
                .Select(pair => pair.Key.Replace(beginning, "")),
        ];
    }
}

/// <summary>A saved file doesn't end as it should.</summary>
public sealed class CorruptedFileException : Exception;
