using System.Globalization;
using System.Text.Encodings.Web;

namespace Vantor;

/// <summary>One value of the player's state as the game server gets it.</summary>
internal sealed class StateLine
{
    private StateLine(string key, string text)
    {
        Key = key;
        Text = text;
        Json = $"\"{Escape(key)}\":\"{Escape(text)}\"";
    }

    public string Key { get; }

    public string Text { get; }

    public string Json { get; }

    /// <summary>The server keeps whole amounts, cut and never rounded up.</summary>
    public static StateLine Of(string key, string value)
    {
        var isAmount =
            key.Contains(".Currency", StringComparison.Ordinal) || key.Contains("collectionProgress", StringComparison.Ordinal);
        if (!isAmount || !double.TryParse(value, CultureInfo.InvariantCulture, out var number))
            return new(key, value);

        return new(key, TextOf(Math.Truncate(number) + 0.0)); // -0.5 becomes 0, not -0
    }

    public static StateLine Of(string key, double value) => new(key, TextOf(value));

    private static string TextOf(double number) => number.ToString("G15", CultureInfo.InvariantCulture);

    private static string Escape(string text) => JavaScriptEncoder.UnsafeRelaxedJsonEscaping.Encode(text);
}
