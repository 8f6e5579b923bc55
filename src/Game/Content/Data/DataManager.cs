using System.Collections.Concurrent;
using System.Text;

namespace Vantor;

/// <summary>Tells which records arrived, and under which types they can now be found.</summary>
public delegate void OnDataAdded(IDataManager dataManager, Type[] dataTypes, string[] ids);

/// <summary>
/// All content records of the running game, by type and id. A record added as T is found under T, under every
/// interface of T and under T's direct base class. The first record of an id stays.
/// </summary>
public interface IDataManager
{
    event OnDataAdded? onDataAdded;

    /// <summary>Starts empty, whatever was here before.</summary>
    void Load(Action<IDataManager>? callback);

    void Cleanup();

    bool HasData<T>(string id);

    bool HasData(string id, Type entityType);

    /// <exception cref="DataNotFoundException">There is no such record.</exception>
    T GetData<T>(string id);

    IEnumerable<T> GetData<T>(Func<T, bool> predicate);

    /// <exception cref="DataNotFoundException">One of the records is missing.</exception>
    T[] GetDataForIds<T>(string[] ids);

    T[] GetAllData<T>();

    void AddData<T>(string id, T data);

    void AddData(string id, object data, Type entityType);

    void AddDataCollection<T>(string[] ids, T[] data);

    void AddDataCollection(string[] ids, object[] data, Type entityType);

    void RemoveData<T>(string id);

    void RemoveAllData<T>();
}

/// <inheritdoc cref="IDataManager"/>
public class DataManager : IDataManager
{
    // What a class is filed under never changes, so all registries of the process share it.
    private static readonly ConcurrentDictionary<Type, Type[]> FilingTypes = new();

    // A Dictionary lists its entries in the order of their arrival until one is removed; the game asks for no more.
    private Dictionary<Type, Dictionary<string, object>>? entityDatabase;

    public event OnDataAdded? onDataAdded;

    private Dictionary<Type, Dictionary<string, object>> Tables =>
        entityDatabase ?? throw new DataException("The data registry is used before it was loaded");

    public void Load(Action<IDataManager>? callback)
    {
        entityDatabase = [];
        callback?.Invoke(this);
    }

    public void Cleanup() => entityDatabase = null;

    public bool HasData<T>(string id) => HasData(id, typeof(T));

    public bool HasData(string id, Type entityType) => Tables.TryGetValue(entityType, out var table) && table.ContainsKey(id);

    public T GetData<T>(string id) => Find<T>(ExistingTable<T>(), id);

    public IEnumerable<T> GetData<T>(Func<T, bool> predicate) => GetAllData<T>().Where(predicate);

    public T[] GetDataForIds<T>(string[] ids)
    {
        var table = ExistingTable<T>();
        return Array.ConvertAll(ids, id => Find<T>(table, id));
    }

    public T[] GetAllData<T>() => Tables.TryGetValue(typeof(T), out var table) ? [.. table.Values.Cast<T>()] : [];

    public void AddData<T>(string id, T data) => AddData(id, data!, typeof(T));

    public void AddData(string id, object data, Type entityType) => AddDataCollection([id], [data], entityType);

    public void AddDataCollection<T>(string[] ids, T[] data) =>
        AddDataCollection(ids, Array.ConvertAll(data, record => (object)record!), typeof(T));

    public void AddDataCollection(string[] ids, object[] data, Type entityType)
    {
        if (ids.Length != data.Length)
            throw new ArgumentException("ids and data Arrays must be the same length");

        var types = TypesOf(entityType);
        foreach (var type in types)
        {
            var table = TableFor(type);
            for (var i = 0; i < ids.Length; i++)
                table.TryAdd(ids[i], data[i]);
        }

        onDataAdded?.Invoke(this, types, ids);
    }

    public void RemoveData<T>(string id)
    {
        if (Tables.TryGetValue(typeof(T), out var table) && table.TryGetValue(id, out var data))
            Remove(typeof(T), id, data);
    }

    public void RemoveAllData<T>()
    {
        if (!Tables.TryGetValue(typeof(T), out var table))
            return;

        foreach (var (id, data) in table.ToArray())
            Remove(typeof(T), id, data);
        Tables.Remove(typeof(T));
    }

    /// <summary>The number of records under each type, as comma-separated lines.</summary>
    public string GetReport()
    {
        var report = new StringBuilder().AppendLine("DATAMANAGER REPORT");
        foreach (var (type, table) in Tables)
            report.AppendLine($"{table.Count},{type.Name}");
        return report.ToString();
    }

    private static Type[] TypesOf(Type entityType) => FilingTypes.GetOrAdd(entityType, type =>
        {
            var types = new List<Type> { type };
            types.AddRange(type.GetInterfaces());
            if (type.BaseType is { } direct && direct != typeof(object))
                types.Add(direct);
            return [.. types];
        });

    private static T Find<T>(Dictionary<string, object> table, string id) =>
        table.TryGetValue(id, out var data) ? (T)data : throw new DataNotFoundException($"Data id: {id} not found");

    // A shared table may hold another class's record of the same id: that one stays.
    private void Remove(Type entityType, string id, object data)
    {
        foreach (var type in TypesOf(entityType))
            if (Tables.TryGetValue(type, out var table) && table.TryGetValue(id, out var filed) && ReferenceEquals(filed, data))
                table.Remove(id);
    }

    private Dictionary<string, object> ExistingTable<T>() =>
        Tables.TryGetValue(typeof(T), out var table)
            ? table
            : throw new DataNotFoundException($"Data type: {typeof(T).FullName} not found");

    private Dictionary<string, object> TableFor(Type type)
    {
        if (!Tables.TryGetValue(type, out var table))
            Tables[type] = table = new(StringComparer.Ordinal);
        return table;
    }
}

public class DataException : Exception
{
    public DataException(string message)
        : base(message) { }

    public DataException(string message, Exception innerException)
        : base(message, innerException) { }
}

public class DataNotFoundException(string message) : DataException(message);

/// <summary>Makes a record out of what a file holds of it, and writes it back.</summary>
public interface IDataProvider<S, in R, out W>
{
    S ReadData(R data);

    W WriteData(S data);
}
