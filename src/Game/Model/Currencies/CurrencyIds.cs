namespace Vantor;

/// <summary>The currencies of the content that the code treats each in its own way.</summary>
public static class CurrencyIds
{
    public const string Eggs = "Currency1";
    public const string Beer = "Currency2";
    public const string Cash = "Currency3";
    public const string Crystals = "Currency4";
}
