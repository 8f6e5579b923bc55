namespace Vantor.Server;

/// <summary>Where a tier's zones and brackets lie on a board.</summary>
internal static class TierZones
{
    /// <summary>Rising zones count from the top and dropping ones from the bottom, however many play.</summary>
    /// <returns>Each zone's first position, its length, and the tiers that it moves: fewer than 0 for a drop.</returns>
    public static IEnumerable<(int Start, int Places, int Tiers)> ZonesAmong(this TierContent tier, int contestants)
    {
        var start = 0;
        foreach (var zone in tier.Up)
        {
            yield return (start, zone.Places, zone.Tiers);
            start += zone.Places;
        }

        start = contestants;
        foreach (var zone in tier.Drop)
            yield return (start -= zone.Places, zone.Places, -zone.Tiers);
    }

    public static int TiersMovedAt(this TierContent tier, int position, int contestants) =>
        tier.ZonesAmong(contestants).FirstOrDefault(zone => position >= zone.Start && position < zone.Start + zone.Places).Tiers;

    public static IEnumerable<KeyValuePair<string, int>> PrizesAt(this TierContent tier, int position) =>
        tier.Brackets.FirstOrDefault(bracket => position < bracket.LastPlace)?.Prizes ?? [];
}
