namespace Tessaro.Services.GameSave;

/// <summary>A save that writes only what has changed since the last time.</summary>
public sealed class DiffKeyValueGameSave(int fileEnd) : TypedGameSave(fileEnd)
{
    private readonly TypedValues pending = new();

    public DiffKeyValueGameSave()
        : this(FILE_END) { }

    public override void Clear()
    {
        base.Clear();
        pending.Clear();
    }

    public override void Save(Stream stream)
    {
        Write(pending, stream);
        foreach (var kind in SaveKinds.All)
            kind.Move(pending, Saved);
    }

    /// <summary>Writes nothing, since a list of changes alone wouldn't help a reader.</summary>
    public override void SaveAsPlainText(Stream stream) { }

    public override void Load(Stream stream)
    {
        base.Load(stream);
        pending.Clear();
    }

    private protected override T Get<T>(SaveKind<T> kind, string key, T defaultValue)
    {
        if (pending.Of(kind).TryGetValue(key, out var value) || Saved.Of(kind).TryGetValue(key, out value))
            return value;

        Put(pending, kind, key, defaultValue);
        return defaultValue;
    }

    private protected override void Set<T>(SaveKind<T> kind, string key, T value)
    {
        if (EqualityComparer<T>.Default.Equals(Get(kind, key, value), value))
            return;

        Put(pending, kind, key, value);
        isDirty = true;
    }

    /// <summary>A value that was never saved must not come back with the next save.</summary>
    private protected override void Remove<T>(SaveKind<T> kind, string key)
    {
        if (pending.Of(kind).Remove(key) | Saved.Of(kind).Remove(key))
            Texts.Remove(key);
    }
}
