namespace Vantor;

/// <summary>One line of a crate's odds.</summary>
/// <param name="Id">The rarity's or the currency's.</param>
/// <param name="Max">The most that one opening pays.</param>
public readonly record struct OddsRow(string Id, double Percent, double Max);
