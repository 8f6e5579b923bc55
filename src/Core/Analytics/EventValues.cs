using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tessaro.Services.Trackwell;

/// <summary>The values that an event table may hold.</summary>
internal static class EventValues
{
    private static readonly JsonSerializerOptions Json = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals, // one endless number must not block all other events
    };

    /// <summary>The text that is both signed and sent.</summary>
    public static string ToText(object? value) =>
        value switch
        {
            null => "",
            string text => text,
            bool flag => flag ? "1" : "0",
            IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
            _ => JsonSerializer.Serialize(value, Json),
        };

    /// <summary>
    /// A deep copy, so that nobody changes an event while it is written. It has only types of values that the file gives back
    /// unchanged, or the event's signature would be wrong afterwards.
    /// </summary>
    public static Dictionary<string, object> Copy(Dictionary<string, object> table)
    {
        var copy = new Dictionary<string, object>(table.Count);
        foreach (var (key, value) in table)
        {
            copy[WellFormed(key)] = value switch
            {
                Dictionary<string, object> inner => Copy(inner),
                List<Dictionary<string, object>> tables => tables.ConvertAll(Copy),
                string text => WellFormed(text),
                int or long or double or bool => value,
                float real => (double)real,
                _ => ToText(value),
            };
        }

        return copy;
    }

    /// <summary>
    /// A text that was cut inside an emoji ends in half a character. The file would replace that, so it is replaced before the
    /// event is signed.
    /// </summary>
    private static string WellFormed(string text) =>
        text.AsSpan().ContainsAnyInRange('\uD800', '\uDFFF') ? Encoding.UTF8.GetString(Encoding.UTF8.GetBytes(text)) : text;
}
