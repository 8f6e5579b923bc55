namespace Vantor;

/// <summary>One line of a crate's odds.</summary>
/// <param name="Id">The id of the rarity or currency.</param>
/// <param name="Max">The most that one opening pays.</param>
public readonly record struct OddsRow(string Id, double Percent, double Max);
