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
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals, // one odd number must not hold up all events
    };

    /// <summary>The very text that is signed and sent.</summary>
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
    /// With everything inside, so that nobody changes an event that is being written, and with values of the kinds that
    /// come out of the file as they went in: a signature must still fit then.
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

    /// <summary>Half a character, as a cut leaves it, is replaced here and not only on its way into the file.</summary>
    private static string WellFormed(string text) =>
        text.AsSpan().ContainsAnyInRange('\uD800', '\uDFFF') ? Encoding.UTF8.GetString(Encoding.UTF8.GetBytes(text)) : text;
}
