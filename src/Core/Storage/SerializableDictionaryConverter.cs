/*
 * Claims SerializableDictionary and the classes derived from it, then builds a converter for the
 * exact type asked for. That converter passes the two lists through a small struct, which keeps
 * the serializer from calling it again for the same map.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tessaro.Core;

#pragma warning disable CS0618 // older records still use it

/// <summary>Stores the older map as its two lists. Left alone, the serializer would take it for a plain map.</summary>
internal sealed class SerializableDictionaryConverter : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) => MapBehind(typeToConvert) is not null;

    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options)
    {
        // The key and value types come from the base map, since a derived class may have no type
        // arguments: a Prices derived from SerializableDictionary<string, int> gives
        // AsLists<Prices, string, int>. The class needs a public parameterless constructor.
        var converter = typeof(AsLists<,,>).MakeGenericType([typeToConvert, .. MapBehind(typeToConvert)!.GenericTypeArguments]);
        return (JsonConverter)Activator.CreateInstance(converter)!;
    }

    private static Type? MapBehind(Type? type) =>
        type is null || (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(SerializableDictionary<,>))
            ? type
            : MapBehind(type.BaseType);

    private sealed class AsLists<TMap, TKey, TValue> : JsonConverter<TMap>
        where TMap : SerializableDictionary<TKey, TValue>, new()
        where TKey : notnull
    {
        public override TMap Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            var stored = JsonSerializer.Deserialize<Lists>(ref reader, options);
            var map = new TMap { keys = stored.keys ?? [], values = stored.values ?? [] };
            // A missing list counts as empty, so three keys without values are refused, but an
            // empty object gives an empty map.
            return map.keys.Count == map.values.Count ? map : throw new JsonException("A map needs a value for each key.");
        }

        public override void Write(Utf8JsonWriter writer, TMap value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, new Lists { keys = value.keys, values = value.values }, options);

        private struct Lists
        {
            /// <summary>
            /// These are fields, so the options must have IncludeFields set, or neither list is
            /// written or read.
            /// </summary>
            public List<TKey>? keys;
            public List<TValue>? values;
        }
    }
}
