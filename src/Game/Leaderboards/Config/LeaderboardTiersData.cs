using System.Diagnostics.CodeAnalysis;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The looks of all tiers.</summary>
[Authored]
public sealed class LeaderboardTiersData : DataAsset
{
    /// <summary>Lowest first: this order tells a climb from a drop.</summary>
    public List<LeaderboardTierAssets> tiersAssets = [];

    public bool TryGetTierAssetsForId(string? tierId, [NotNullWhen(true)] out LeaderboardTierAssets? assets) =>
        (assets = tiersAssets.Find(tier => tier.tierId == tierId)) is not null;

    /// <returns>1 if the second tier is the higher one, -1 if the first is, and 0 for the same tier or an unknown one.</returns>
    public int TierCompare(string? tierA, string? tierB)
    {
        if (tierA == tierB)
            return 0;

        var indexA = tiersAssets.FindLastIndex(tier => tier.tierId == tierA);
        var indexB = tiersAssets.FindLastIndex(tier => tier.tierId == tierB);
        if (indexA >= 0 && indexB >= 0)
            return indexA < indexB ? 1 : -1;

        Log.Error($"Cant find Tier Id: {tierA} or Tier Id: {tierB}");
        return 0;
    }

    /// <summary>One row for each tier with all its divisions, the highest first.</summary>
    public List<LeaderboardTierRankInfo> GetTierRomanIntervalsForConfig(LeaderboardConfig config) =>
        [
            .. config
                .tiers.Keys.Select(id => tiersAssets.Find(tier => tier.tierId == id))
                .OfType<LeaderboardTierAssets>()
                .GroupBy(tier => LeaderboardTierConfig.FamilyOf(tier.tierId), (_, divisions) => Summarise([.. divisions]))
                .Reverse(),
        ];

    private static LeaderboardTierRankInfo Summarise(LeaderboardTierAssets[] divisions)
    {
        var lowest = divisions[0];
        var interval = divisions.Length == 1 ? lowest.Division : $"{divisions[^1].Division} - {lowest.Division}";
        return new(lowest.tierNameLoc, interval, lowest.tierIconSprite);
    }

    public sealed record LeaderboardTierRankInfo(string tierName, string tierRomanInterval, Picture tierSprite);
}

/// <summary>What a tier is called, and its badge.</summary>
[Authored]
public sealed class LeaderboardTierAssets
{
    public string tierId = "";
    public LocalizableString tierNameLoc = null!;

    /// <summary>A roman numeral. Null for a tier without divisions.</summary>
    public LocalizableString? tierDivisionLoc;
    public Picture tierIconSprite = null!;

    public string Division => tierDivisionLoc?.GetLocalized() ?? "";

    public string TierFullName => $"{tierNameLoc} {Division}";
}
