namespace Tessaro.Core;

/// <summary>Shortens texts. One that is absent or empty comes back as it is.</summary>
public static class StringExtensions
{
    private const string Ellipsis = "...";

    public static string? Truncate(this string? value, int maxLength, bool trim = false)
    {
        if (string.IsNullOrEmpty(value))
            return value;

        var kept = value.Length > maxLength ? value[..maxLength] : value;
        return trim ? kept.TrimEnd() : kept;
    }

    /// <summary>Ends a text that was too long in three dots, which count as well.</summary>
    public static string? TruncateWithEllipsis(this string? value, int maxLength, bool trim = false) =>
        value?.Length > maxLength
            ? value.Truncate(maxLength - Ellipsis.Length, trim) + Ellipsis
            : value.Truncate(maxLength, trim);

    /// <summary>Keeps the end.</summary>
    public static string? TruncateStart(this string? value, int maxLength, bool trim = false)
    {
        if (string.IsNullOrEmpty(value))
            return value;

        var kept = value.Length > maxLength ? value[^maxLength..] : value;
        return trim ? kept.TrimStart() : kept;
    }

    public static string? TruncateStartWithEllipsis(this string? value, int maxLength, bool trim = false) =>
        value?.Length > maxLength
            ? Ellipsis + value.TruncateStart(maxLength - Ellipsis.Length, trim)
            : value.TruncateStart(maxLength, trim);

    public static string? Reverse(this string? value) => value is null ? null : string.Concat(value.AsEnumerable().Reverse());
}
