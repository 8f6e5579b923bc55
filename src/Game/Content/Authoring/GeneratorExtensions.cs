namespace Vantor;

/// <summary>What generated source needs of names.</summary>
public static class GeneratorExtensions
{
    public static string Capitalize(this string? value) => string.IsNullOrEmpty(value)
        ? throw new ArgumentException("empty string not valid")
        : char.ToUpperInvariant(value[0]) + value[1..];

    /// <summary>The value without the ending, if it has it.</summary>
    public static string TrimEnd(this string value, string trim) =>
        value.EndsWith(trim, StringComparison.Ordinal) ? value[..^trim.Length] : value;
}
