using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace Tessaro.Core;

/// <summary>
/// Reads values out of documents that others have written: what is missing or of another kind is false, never an error.
/// </summary>
public static class JsonDataExtensions
{
    public static bool TryGetString(this JsonElement data, [NotNullWhen(true)] out string? value)
    {
        value = data.ValueKind is JsonValueKind.String ? data.GetString() : null;
        return value is not null;
    }

    public static bool TryGetString(this JsonElement data, [NotNullWhen(true)] out string? value, string key) =>
        At(data, key).TryGetString(out value);

    public static bool TryGetBool(this JsonElement data, out bool value)
    {
        value = data.ValueKind is JsonValueKind.True;
        return value || data.ValueKind is JsonValueKind.False;
    }

    public static bool TryGetBool(this JsonElement data, out bool value, string key) => At(data, key).TryGetBool(out value);

    /// <summary>A whole number, written without point or exponent.</summary>
    public static bool TryGetNatural(this JsonElement data, out long value)
    {
        value = 0;
        return data.ValueKind is JsonValueKind.Number && data.TryGetInt64(out value);
    }

    public static bool TryGetNatural(this JsonElement data, out long value, string key) => At(data, key).TryGetNatural(out value);

    /// <summary>A whole number doesn't count: ask for it with TryGetNatural.</summary>
    public static bool TryGetReal(this JsonElement data, out double value)
    {
        var isReal = data.ValueKind is JsonValueKind.Number && !data.TryGetInt64(out _);
        value = isReal ? data.GetDouble() : 0;
        return isReal;
    }

    public static bool TryGetReal(this JsonElement data, out double value, string key) => At(data, key).TryGetReal(out value);

    public static bool TryGetArray(this JsonElement data, [NotNullWhen(true)] out List<JsonElement>? value)
    {
        value = data.ValueKind is JsonValueKind.Array ? [.. data.EnumerateArray()] : null;
        return value is not null;
    }

    public static bool TryGetArray(this JsonElement data, [NotNullWhen(true)] out List<JsonElement>? value, string key) =>
        At(data, key).TryGetArray(out value);

    /// <summary>Of a repeated key the last value counts.</summary>
    public static bool TryGetObject(this JsonElement data, [NotNullWhen(true)] out OrderedDictionary<string, JsonElement>? value)
    {
        value = null;
        if (data.ValueKind is not JsonValueKind.Object)
            return false;

        value = [];
        foreach (var entry in data.EnumerateObject())
            value[entry.Name] = entry.Value;
        return true;
    }

    public static bool TryGetObject(
        this JsonElement data,
        [NotNullWhen(true)] out OrderedDictionary<string, JsonElement>? value,
        string key
    ) => At(data, key).TryGetObject(out value);

    public static bool IsInitialized(this JsonElement data) =>
        data.ValueKind is not (JsonValueKind.Undefined or JsonValueKind.Null);

    /// <summary>Throws where a key is missing on the way.</summary>
    public static JsonElement GetNestedObject(this JsonElement self, string[] keys) =>
        keys.Aggregate(self, static (place, key) => place.GetProperty(key));

    private static JsonElement At(JsonElement data, string key) =>
        data.ValueKind is JsonValueKind.Object && data.TryGetProperty(key, out var value) ? value : default;
}
