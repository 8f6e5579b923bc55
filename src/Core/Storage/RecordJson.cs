/*
 * Turns records into JSON text and back with one shared set of rules. When the serializer builds
 * its contract for a type, two modifiers adjust it: one takes out properties that aren't marked,
 * the other connects the hooks that convert a record before writing and after reading.
 * SerializableDictionary and the types derived from it go through a converter instead, which
 * stores a list of keys and a list of values.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Tessaro.Core;

/// <summary>
/// Plain records as JSON: their public fields, and whatever else is marked with <see cref="JsonIncludeAttribute"/>.
/// </summary>
public static class RecordJson
{
    private static readonly JsonSerializerOptions Compact = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutProperties, CallHooks } },
        Converters = { new SerializableDictionaryConverter() },
    };

    /// <summary>
    /// Copies Compact's rules, so Compact must be declared above: static fields are initialized in
    /// the order of the text.
    /// </summary>
    private static readonly JsonSerializerOptions Indented = new(Compact) { WriteIndented = true };

    /// <summary>
    /// T decides what is written: a derived record passed as its base type loses the fields it
    /// adds.
    /// </summary>
    public static string Write<T>(T record, bool indented = true) =>
        JsonSerializer.Serialize(record, indented ? Indented : Compact);

    /// <exception cref="JsonException">The text is no JSON, or doesn't fit the record.</exception>
    public static T? Read<T>(string json) => JsonSerializer.Deserialize<T>(json, Compact);

    private static void CallHooks(JsonTypeInfo type)
    {
        if (!type.Type.IsAssignableTo(typeof(ISerializationHooks)))
            return;

        // The cast also reaches the interface's empty OnBeforeSerialize when a record doesn't
        // define its own.
        type.OnSerializing = static record => ((ISerializationHooks)record).OnBeforeSerialize();
        type.OnDeserialized = static record => ((ISerializationHooks)record).OnAfterDeserialize();
    }

    private static void LeaveOutProperties(JsonTypeInfo type)
    {
        // Runs backwards because RemoveAt moves later members down: removing index 1 of 3 shifts
        // only index 2, which has been dealt with.
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var member = type.Properties[i].AttributeProvider;
            if (member is System.Reflection.PropertyInfo && !member.IsDefined(typeof(JsonIncludeAttribute), inherit: true))
                type.Properties.RemoveAt(i);
        }
    }
}

#pragma warning disable CS0618 // obsolete for new records; what is stored must stay readable

/// <summary>Stores the older map as its two lists. Left alone, the serializer would take it for a plain map.</summary>
internal sealed class SerializableDictionaryConverter : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) => MapBehind(typeToConvert) is not null;

    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options)
    {
        // The key and value types come from the base map, since a derived type may have no type
        // arguments itself: a class Names derived from a map of string to int gives AsLists with
        // Names, string and int.
        var converter = typeof(AsLists<,,>).MakeGenericType([typeToConvert, .. MapBehind(typeToConvert)!.GenericTypeArguments]);
        return (JsonConverter)Activator.CreateInstance(converter)!;
    }

    /// <summary>
    /// Climbs the base types until it finds the map, and gives null once they run out.
    /// </summary>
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
            // A list that is missing from the text is null here and becomes empty, so two missing
            // lists give an empty map, while three keys with two values throw.
            var stored = JsonSerializer.Deserialize<Lists>(ref reader, options);
            var map = new TMap { keys = stored.keys ?? [], values = stored.values ?? [] };
            return map.keys.Count == map.values.Count ? map : throw new JsonException("A map needs a value for each key.");
        }

        public override void Write(Utf8JsonWriter writer, TMap value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, new Lists { keys = value.keys, values = value.values }, options);

        /// <summary>
        /// The field names are the names in the stored JSON; after a rename, older text would be
        /// read as empty maps.
        /// </summary>
        private struct Lists
        {
            public List<TKey>? keys;
            public List<TValue>? values;
        }
    }
}
