namespace Tessaro.Services.GameSave;

/// <summary>A save that always writes everything.</summary>
public class KeyValueGameSave(int fileEnd) : TypedGameSave(fileEnd)
{
    public KeyValueGameSave()
        : this(FILE_END) { }

    public override void Save(Stream stream) => Write(Saved, stream);

    public override void SaveAsPlainText(Stream stream) => WritePlainText(Saved, stream);

    private protected override T Get<T>(SaveKind<T> kind, string key, T defaultValue)
    {
        if (Saved.Of(kind).TryGetValue(key, out var value))
            return value;

        Put(Saved, kind, key, defaultValue);
        return defaultValue;
    }

    private protected override void Set<T>(SaveKind<T> kind, string key, T value)
    {
        Put(Saved, kind, key, value);
        isDirty = true;
    }

    private protected override void Remove<T>(SaveKind<T> kind, string key)
    {
        if (Saved.Of(kind).Remove(key))
            Texts.Remove(key);
    }
}
