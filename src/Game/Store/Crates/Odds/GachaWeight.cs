namespace Vantor;

/// <summary>What a crate's items add up to for one rarity or currency.</summary>
/// <param name="Id">The id of the rarity or currency.</param>
/// <param name="Max">The most cards that one opening pays. A currency's amount is worked out with the crate's tile.</param>
public sealed record GachaWeight(VantorGachaSortingOption List, string Id, double Weight, double Max, bool AlwaysAwarded = false);
