using System.Globalization;

namespace Tessaro.Core;

/// <summary>
/// Amounts as players read them: "43", "1.23 K", "999.99 T", "1.00 aa". From a million on they are cut and never rounded up,
/// so that players never seem to have more than they can spend.
/// </summary>
public static class NumberFormatter
{
    private const double LargestExact = 999_999;
    private const int SignificantDigits = 5;

    public static string FormatDouble(double d) => FormatDouble(d, 2);

    public static string FormatDouble(double d, int decimalPlaces) => FormatDouble(d, decimalPlaces, decimalPlaces);

    public static string FormatDouble(double d, int minDecimals, int maxDecimals)
    {
        if (!double.IsFinite(d))
            throw new ArgumentException(
                $"[NumberFormatter] The format returned NaN or failed the conversion to scientific notation: {d}."
            );

        var scientific = GetScientific(d, maxDecimals);
        var mark = scientific.LastIndexOf('E');
        var exponent = int.Parse(scientific.AsSpan(mark + 1), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
        if (exponent < -2)
            return "0";
        if (exponent <= 2)
            return FormatWhole(d);

        return $"{GetBase(scientific[..mark], exponent, minDecimals, maxDecimals)} {GetSuffix(exponent)}";
    }

    /// <summary>As "1.2345E6".</summary>
    public static string GetScientific(double dub, int maxDecimals)
    {
        if (Math.Abs(dub) > LargestExact)
            dub = RoundToSignificantDigits(dub, SignificantDigits);
        return Write(dub, $"0.{GetDecimalFormatSymbols(0, maxDecimals + 2)}E0");
    }

    /// <summary>The part before the suffix.</summary>
    /// <param name="current">The number's digits as "1.2345".</param>
    public static string GetBase(string current, int exponent, int minDecimals, int maxDecimals)
    {
        var value = double.Parse(current, CultureInfo.InvariantCulture) * Math.Pow(10, exponent % 3);
        var text = Write(value, $"#.{GetDecimalFormatSymbols(minDecimals, maxDecimals + 2)}");
        var point = text.IndexOf('.');
        if (point < 0)
            return text;

        var end = maxDecimals > 0 ? point + 1 + maxDecimals : point;
        return end < text.Length ? text[..end] : text;
    }

    public static string GetSuffix(int exponent) =>
        exponent switch
        {
            < 3 => "",
            < 6 => "K",
            < 9 => "M",
            < 12 => "B",
            < 15 => "T",
            _ => Letters((exponent - 15) / 3),
        };

    /// <summary>Cuts: 1,999,999 at five digits is 1,999,900.</summary>
    public static double RoundToSignificantDigits(double dub, int digits)
    {
        var text = Write(Math.Floor(dub), "0");
        var kept = dub < 0 ? digits + 1 : digits;
        return text.Length <= kept
            ? double.Parse(text, CultureInfo.InvariantCulture)
            : double.Parse(text[..kept].PadRight(text.Length, '0'), CultureInfo.InvariantCulture);
    }

    public static string GetDecimalFormatSymbols(int minDecimals, int maxDecimals)
    {
        var mandatory = Math.Clamp(minDecimals, 0, Math.Max(0, maxDecimals));
        return new string('0', mandatory).PadRight(Math.Max(0, maxDecimals), '#');
    }

    private static string Letters(int thousands) => $"{(char)('a' + thousands / 26)}{(char)('a' + thousands % 26)}";

    private static string FormatWhole(double d)
    {
        var text = Write(d, "#,##0");
        return text == "-0" ? "0" : text;
    }

    /// <summary>
    /// Always by a pattern: that rounds halves away from zero on the first 15 digits, which the standard formats don't.
    /// </summary>
    private static string Write(double value, string pattern) => value.ToString(pattern, CultureInfo.InvariantCulture);
}
