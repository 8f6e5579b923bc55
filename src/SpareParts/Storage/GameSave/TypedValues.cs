namespace Tessaro.Services.GameSave;

/// <summary>Values by key, a map for each kind.</summary>
internal sealed class TypedValues
{
    private readonly Dictionary<ISaveKind, object> maps = [];

    public Dictionary<string, T> Of<T>(SaveKind<T> kind)
    {
        if (!maps.TryGetValue(kind, out var map))
            maps[kind] = map = new Dictionary<string, T>();
        return (Dictionary<string, T>)map;
    }

    public void Clear() => maps.Clear();
}
