namespace Vantor.Play;

/// <summary>The ids of the main game's currencies.</summary>
public static class CurrencyIds
{
    public const string Eggs = "Currency1";
    public const string Beer = "Currency2";
    public const string Cash = "Currency3";
}
