namespace Vantor;

/// <summary>The two lists of a crate's odds.</summary>
public enum VantorGachaSortingOption
{
    /// <summary>Cards, by their rarity.</summary>
    VantorCurrency = 0,
    Currency = 1,
}
