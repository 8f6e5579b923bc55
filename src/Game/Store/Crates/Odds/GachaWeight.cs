namespace Vantor;

/// <summary>What a crate's items add up to for one rarity or currency.</summary>
/// <param name="Id">The id of the rarity or currency.</param>
/// <param name="Max">The most that one opening pays.</param>
public sealed record GachaWeight(VantorGachaSortingOption List, string Id, double Weight, double Max, bool AlwaysAwarded = false);
