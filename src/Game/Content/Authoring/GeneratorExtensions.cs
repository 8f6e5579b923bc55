using System.Reflection;
using Google.FlatBuffers;

namespace Vantor;

/// <summary>What providers need of texts, and the tools that write their source.</summary>
public static class GeneratorExtensions
{
    /// <summary>Stores the texts from the last to the first, since a builder fills its buffer from the end.</summary>
    public static StringOffset[] GetStringOffsets(this string[] stringArray, FlatBufferBuilder builder)
    {
        var offsets = new StringOffset[stringArray.Length];
        for (var i = offsets.Length - 1; i >= 0; i--)
            offsets[i] = builder.CreateString(stringArray[i]);
        return offsets;
    }

    public static string Capitalize(this string? value) =>
        string.IsNullOrEmpty(value)
            ? throw new ArgumentException("empty string not valid")
            : char.ToUpperInvariant(value[0]) + value[1..];

    /// <summary>The name without leading underscores; for the hidden field of a property, the property's.</summary>
    public static string PlainName(this FieldInfo field) => field.Name.TrimStart('_', '<').Split('>')[0];

    /// <summary>The value without the ending, if it has it.</summary>
    public static string TrimEnd(this string value, string trim) =>
        value.EndsWith(trim, StringComparison.Ordinal) ? value[..^trim.Length] : value;
}
