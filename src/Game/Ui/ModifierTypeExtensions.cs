namespace Vantor;

public static class ModifierTypeExtensions
{
    /// <summary>A bonus as players read it, such as "+10" or "x2.5".</summary>
    public static string Write(this ModifierType type, double value) =>
        type switch
        {
            ModifierType.Additive => $"+{value}",
            ModifierType.Multiplicative => $"x{value}",
            _ => $"{value}",
        };
}
