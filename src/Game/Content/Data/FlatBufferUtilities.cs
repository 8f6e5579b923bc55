using Google.FlatBuffers;

namespace Vantor;

/// <summary>
/// What the source of generated providers calls. A provider of type D turns a table R of a content file into a record S, and
/// writes S back, which gives its place W in the file. Each provider has a constructor that takes the builder, or nothing
/// for reading.
/// </summary>
public static class FlatBufferUtilities
{
    /// <summary>Reads a record and adds it to the registry.</summary>
    public static void LoadDataProvider<D, S, R, W>(R buffer, IDataManager dataManager)
        where D : IDataProvider<S, R, W>
        where S : class, IStaticData
    {
        var record = GetDataFromProvider<D, S, R, W>(buffer);
        dataManager.AddData(record.id, record);
    }

    public static void LoadDataProviderCollection<D, S, R, W>(int length, Func<int, R> collection, IDataManager dataManager)
        where D : IDataProvider<S, R, W>
        where S : class, IStaticData
    {
        for (var i = 0; i < length; i++)
            LoadDataProvider<D, S, R, W>(collection(i), dataManager);
    }

    public static S GetDataFromProvider<D, S, R, W>(R buffer)
        where D : IDataProvider<S, R, W> => Provider<D>(null).ReadData(buffer);

    public static S[] GetDataCollectionFromProvider<D, S, R, W>(int length, Func<int, R> collection)
        where D : IDataProvider<S, R, W> => CreateArray(length, i => GetDataFromProvider<D, S, R, W>(collection(i)));

    public static W SaveDataProvider<D, S, R, W>(S data, FlatBufferBuilder builder)
        where D : IDataProvider<S, R, W> => Provider<D>(builder).WriteData(data);

    /// <exception cref="DataNotFoundException">There is no such record.</exception>
    public static W SaveDataProvider<D, S, R, W>(string dataId, FlatBufferBuilder builder, IDataManager dataManager)
        where D : IDataProvider<S, R, W>
        where S : class, IStaticData => SaveDataProvider<D, S, R, W>(dataManager.GetData<S>(dataId), builder);

    public static W[] SaveDataProviders<D, S, R, W>(S[] data, FlatBufferBuilder builder)
        where D : IDataProvider<S, R, W> => Array.ConvertAll(data, record => SaveDataProvider<D, S, R, W>(record, builder));

    /// <summary>
    /// Content files have enumerations of their own, with the game's names but not always its numbers: the name carries
    /// over, and a number without a name stays.
    /// </summary>
    /// <exception cref="ArgumentException">The other enumeration has no such name.</exception>
    public static T ConvertEnum<T>(Enum value)
        where T : struct, Enum => Enum.Parse<T>(value.ToString());

    public static T[] CreateArray<T>(int length, Func<int, T> dataMethod)
    {
        var elements = new T[length];
        for (var i = 0; i < length; i++)
            elements[i] = dataMethod(i);
        return elements;
    }

    private static D Provider<D>(FlatBufferBuilder? builder) => (D)Activator.CreateInstance(typeof(D), builder)!;
}
