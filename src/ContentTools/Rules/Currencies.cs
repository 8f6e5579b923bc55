namespace Vantor.ContentTools;

/// <summary>The plain currencies that rules treat each in its own way.</summary>
internal static class Currencies
{
    public const string Eggs = "Currency1";
    public const string Crystals = "Currency4";
}
