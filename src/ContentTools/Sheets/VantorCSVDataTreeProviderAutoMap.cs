using System.Reflection;

namespace Vantor.ContentTools;

/// <summary>The reader of every sheet, by the sheet's name.</summary>
public class VantorCSVDataTreeProviderAutoMap : VantorCSVDataTreeProviderMap
{
    public VantorCSVDataTreeProviderAutoMap()
    {
        foreach (var record in typeof(DataProviderGenerator).Assembly.GetTypes())
            if (record.GetCustomAttribute<DataProviderGenerator>(inherit: false) is { autoMap: true } mark)
                Register(
                    mark.csvMapping!,
                    (IStaticDataProvider<IStaticData>)Activator.CreateInstance(MarkedColumns.ReaderOf(record))!
                );
    }
}

public class VantorCSVDataTreeProviderMap : InstanceStringMap<IStaticDataProvider<IStaticData>>
{
    public VantorCSVDataTreeProviderMap() => Register("VantorSchemeData", new VantorSchemeCSVTreeDataProvider());
}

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
