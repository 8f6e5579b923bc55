using System.Text;

namespace Tessaro.Services.GameSave;

/// <summary>What all saves with typed values share: the typed front, the texts, and the form of the file.</summary>
/// <param name="fileEnd">Ends the file, so that a cut one is noticed.</param>
public abstract class TypedGameSave(int fileEnd) : IKeyValueGameSave
{
    protected const int FILE_END = 17091988;

    private protected TypedValues Saved { get; private set; } = new();

    private protected SortedDictionary<string, string> Texts { get; private set; } = NoTexts();

    public bool isDirty { get; private protected set; }

    public void SetDirty() => isDirty = true;

    public IEnumerable<KeyValuePair<string, string>> GetIterator() => Texts;

    public IEnumerable<KeyValuePair<string, string>> GetIteratorSorted() => Texts;

    public virtual void Clear()
    {
        Saved.Clear();
        Texts.Clear();
    }

    public int GetInt(string key, int defaultValue) => Get(SaveKinds.Int, key, defaultValue);

    public void SetInt(string key, int value) => Set(SaveKinds.Int, key, value);

    public float GetFloat(string key, float defaultValue) => Get(SaveKinds.Float, key, defaultValue);

    public void SetFloat(string key, float value) => Set(SaveKinds.Float, key, value);

    public double GetDouble(string key, double defaultValue) => Get(SaveKinds.Double, key, defaultValue);

    public void SetDouble(string key, double value) => Set(SaveKinds.Double, key, value);

    public long GetLong(string key, long defaultValue) => Get(SaveKinds.Long, key, defaultValue);

    public void SetLong(string key, long value) => Set(SaveKinds.Long, key, value);

    public bool GetBool(string key, bool defaultValue) => Get(SaveKinds.Bool, key, defaultValue);

    public void SetBool(string key, bool value) => Set(SaveKinds.Bool, key, value);

    public string GetString(string key, string defaultValue) => Get(SaveKinds.String, key, defaultValue);

    public void SetString(string key, string value) => Set(SaveKinds.String, key, value);

    public void RemoveIntKey(string key) => Remove(SaveKinds.Int, key);

    public void RemoveFloatKey(string key) => Remove(SaveKinds.Float, key);

    public void RemoveDoubleKey(string key) => Remove(SaveKinds.Double, key);

    public void RemoveLongKey(string key) => Remove(SaveKinds.Long, key);

    public void RemoveBoolKey(string key) => Remove(SaveKinds.Bool, key);

    public void RemoveStringKey(string key) => Remove(SaveKinds.String, key);

    public abstract void Save(Stream stream);

    public abstract void SaveAsPlainText(Stream stream);

    public virtual void Load(Stream stream)
    {
        (Saved, Texts) = (new(), NoTexts());
        var reader = new BinaryReader(stream);
        foreach (var kind in SaveKinds.All)
            kind.Read(reader, Saved, Texts);
        if (reader.ReadInt32() != fileEnd)
            throw new Vantor.CorruptedFileException(); // the caller closes the stream

        reader.Dispose();
        isDirty = false;
    }

    private protected abstract T Get<T>(SaveKind<T> kind, string key, T defaultValue);

    private protected abstract void Set<T>(SaveKind<T> kind, string key, T value);

    private protected abstract void Remove<T>(SaveKind<T> kind, string key);

    private protected void Put<T>(TypedValues values, SaveKind<T> kind, string key, T value)
    {
        values.Of(kind)[key] = value;
        Texts[key] = kind.TextOf(value);
    }

    private protected void Write(TypedValues values, Stream stream)
    {
        using var writer = new BinaryWriter(stream);
        foreach (var kind in SaveKinds.All)
            kind.Write(writer, values);
        writer.Write(fileEnd);
        isDirty = false;
    }

    private protected void WritePlainText(TypedValues values, Stream stream)
    {
        using var writer = new StreamWriter(stream, new UTF8Encoding(false)) { NewLine = "\n" };
        foreach (var kind in SaveKinds.All)
            kind.WritePlainText(writer, values);
        writer.Write(fileEnd);
    }

    private static SortedDictionary<string, string> NoTexts() => new(StringComparer.Ordinal);
}
