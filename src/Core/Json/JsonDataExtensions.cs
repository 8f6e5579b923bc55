using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Tessaro.Core;

/// <summary>
/// Reads values out of documents that others have written: what is missing or of another kind is false, never an error.
/// </summary>
public static partial class JsonDataExtensions
{
    public static bool TryGetString(this JsonElement data, [NotNullWhen(true)] out string? value)
    {
        value = data.ValueKind is JsonValueKind.String ? ReadTexts(data, static text => text.GetString()) : null;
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
        isReal = isReal && double.IsFinite(data.GetDouble());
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
        value = data.ValueKind is JsonValueKind.Object ? ReadTexts(data, Entries) : null;
        return value is not null;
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
        data.ValueKind is JsonValueKind.Object
            ? ReadTexts(data, map => map.TryGetProperty(key, out var value) ? value : default)
            : default;

    private static OrderedDictionary<string, JsonElement> Entries(JsonElement map)
    {
        var entries = new OrderedDictionary<string, JsonElement>();
        foreach (var entry in map.EnumerateObject())
            entries[entry.Name] = entry.Value;
        return entries;
    }

    /// <summary>A text or key may hold half a character, such as a name that was cut inside an emoji. That half is replaced.</summary>
    private static T ReadTexts<T>(JsonElement data, Func<JsonElement, T> read)
    {
        try
        {
            return read(data);
        }
        catch (InvalidOperationException)
        {
            var json = Encoding.UTF8.GetString(JsonMarshal.GetRawUtf8Value(data));
            return read(
                JsonElement.Parse(Escape().Replace(json, static found => found.Groups["half"].Success ? @"\uFFFD" : found.Value))
            );
        }
    }

    /// <summary>A whole surrogate pair, half of one, or any other escape.</summary>
    [GeneratedRegex(@"\\ud[89ab]..\\ud[c-f]..|(?<half>\\ud[89a-f]..)|\\.", RegexOptions.IgnoreCase)]
    private static partial Regex Escape();
}
