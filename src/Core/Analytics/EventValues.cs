using System.Globalization;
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
            copy[key] = value switch
            {
                Dictionary<string, object> inner => Copy(inner),
                List<Dictionary<string, object>> tables => tables.ConvertAll(Copy),
                string or int or long or double or bool => value,
                float real => (double)real,
                _ => ToText(value),
            };
        }

        return copy;
    }
}
