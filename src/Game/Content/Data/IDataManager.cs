namespace Vantor;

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
