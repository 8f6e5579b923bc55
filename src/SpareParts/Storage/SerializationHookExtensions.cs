namespace Tessaro.Core;

/// <summary>Copies maps to and from two arrays, for records that store them so.</summary>
public static class SerializationHookExtensions
{
    public static void writeDictionary<K, V>(this object self, Dictionary<K, V> dict, ref K[] keysField, ref V[] valueField)
        where K : notnull
    {
        keysField = [.. dict.Keys];
        valueField = [.. dict.Values];
    }

    /// <summary>A repeated key is an error.</summary>
    public static void readDictionary<K, V>(this object self, ref Dictionary<K, V> dict, K[] keysField, V[] valueField)
        where K : notnull
    {
        dict.Clear();
        for (var i = 0; i < keysField.Length; i++)
            dict.Add(keysField[i], valueField[i]);
    }
}
