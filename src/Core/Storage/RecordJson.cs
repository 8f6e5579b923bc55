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

    private static readonly JsonSerializerOptions Indented = new(Compact) { WriteIndented = true };

    public static string Write<T>(T record, bool indented = true) =>
        JsonSerializer.Serialize(record, indented ? Indented : Compact);

    /// <exception cref="JsonException">The text is no JSON, or doesn't fit the record.</exception>
    public static T? Read<T>(string json) => JsonSerializer.Deserialize<T>(json, Compact);

    private static void CallHooks(JsonTypeInfo type)
    {
        if (!type.Type.IsAssignableTo(typeof(ISerializationHooks)))
            return;

        type.OnSerializing = static record => ((ISerializationHooks)record).OnBeforeSerialize();
        type.OnDeserialized = static record => ((ISerializationHooks)record).OnAfterDeserialize();
    }

    private static void LeaveOutProperties(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var member = type.Properties[i].AttributeProvider;
            if (member is System.Reflection.PropertyInfo && !member.IsDefined(typeof(JsonIncludeAttribute), inherit: true))
                type.Properties.RemoveAt(i);
        }
    }
}
