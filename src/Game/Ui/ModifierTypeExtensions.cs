using Tessaro.Core;

namespace Vantor;

public static class ModifierTypeExtensions
{
    /// <summary>From here on, nobody reads all digits.</summary>
    private const double LeastShortened = 10_000;

    /// <summary>A bonus as players read it, such as "+10" or "x2.5".</summary>
    public static string Write(this ModifierType type, double value)
    {
        var number = value < LeastShortened ? $"{value}" : NumberFormatter.FormatDouble(value);
        return type switch
        {
            ModifierType.Additive => $"+{number}",
            ModifierType.Multiplicative => $"x{number}",
            _ => number,
        };
    }
}
