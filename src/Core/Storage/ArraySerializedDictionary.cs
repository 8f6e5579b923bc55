using System.Text.Json.Serialization;

namespace Tessaro.Core;

/// <summary>A map that is stored as two arrays, for formats that know no maps.</summary>
public abstract class ArraySerializedDictionary<K, V> : ISerializationHooks
    where K : notnull
{
    /// <summary>The map itself. The two arrays exist only while it is stored.</summary>
    [JsonIgnore]
    public Dictionary<K, V> dictionary = null!;

    public K[]? keys;
    public V[]? values;

    public static T New<T>()
        where T : ArraySerializedDictionary<K, V>, new() => new() { dictionary = [] };

    public virtual void OnBeforeSerialize()
    {
        keys = dictionary is null ? [] : [.. dictionary.Keys];
        values = dictionary is null ? [] : [.. dictionary.Values];
    }

    /// <summary>Of a repeated key the last value counts.</summary>
    public virtual void OnAfterDeserialize()
    {
        var count = Math.Min(keys?.Length ?? 0, values?.Length ?? 0);
        dictionary = new Dictionary<K, V>(count);
        for (var i = 0; i < count; i++)
            dictionary[keys![i]] = values![i];
        keys = null;
        values = null;
    }
}

/// <summary>A record whose stored form isn't the one that the code works with. <see cref="RecordJson"/> calls both.</summary>
public interface ISerializationHooks
{
    void OnBeforeSerialize() { }

    void OnAfterDeserialize();
}
