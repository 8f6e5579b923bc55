namespace Vantor.ContentTools;

/// <summary>Items by name. Nothing is replaced or missing silently.</summary>
public class InstanceStringMap<T>
    where T : notnull
{
    private readonly Dictionary<string, T> list = [];

    public IEnumerable<string> Keys => list.Keys;

    public void Register(string key, T provider)
    {
        if (list.TryGetValue(key, out var registered))
            throw new NullReferenceException($"InstanceStringMap already has{registered} at {key}");
        list.Add(key, provider);
    }

    public bool Has(string key) => list.ContainsKey(key);

    public T Get(string key) =>
        list.TryGetValue(key, out var item)
            ? item
            : throw new NullReferenceException($"InstanceStringMap has no registered items for {key}");

    public void Clear() => list.Clear();
}
