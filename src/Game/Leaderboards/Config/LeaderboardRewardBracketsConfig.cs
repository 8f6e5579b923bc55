using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A range of positions that win the same prizes. Both ends belong to it.</summary>
public sealed class LeaderboardRewardBracketsConfig(string rewardBracketId, JsonElement range)
{
    public string rewardBracketId { get; } = rewardBracketId;

    public long rankStart { get; } = range.TryGetNatural(out var first, "rankStart") ? first : 0;

    public long rankEnd { get; } = range.TryGetNatural(out var last, "rankEnd") ? last : 0;

    public IReadOnlyList<LeaderboardRewardBracketsPrizeConfig> prizes { get; } =
        range.TryGetArray(out var lines, "rankRewards") ? lines.ConvertAll(LeaderboardRewardBracketsPrizeConfig.Read) : [];

    public bool isNoReward => rewardBracketId == LeaderboardConfig.NO_REWARD;

    /// <summary>The places as players count them, such as "4-10".</summary>
    public string bracketIntervalString => rankStart == rankEnd ? $"{rankStart + 1}" : $"{rankStart + 1}-{rankEnd + 1}";

    /// <summary>The same, and "> 50" for everybody who wins nothing.</summary>
    public string PlacesText => isNoReward ? $"> {rankStart}" : bracketIntervalString;

    /// <summary>The range without prizes also takes everybody behind its end.</summary>
    public bool Holds(long rank) => rank > rankEnd ? isNoReward : rank >= rankStart;

    public List<CachedEventReward> GetBracketPrizesAsCachedEventRewards() =>
        [
            .. prizes.Select(prize => new CachedEventReward
            {
                currencyId = prize.currencyId,
                rarityId = prize.rarityId,
                assetName = prize.assetName,
                rewardType = prize.rewardType,
                newTag = prize.newTag,
                associatedSchemeCurrencyAssetName = prize.associatedSchemeCurrencyAssetName,
                associatedSchemeCurrencyId = prize.associatedSchemeCurrencyId,
                min = prize.amount,
                max = prize.amount,
            }),
        ];
}

/// <summary>One prize of a leaderboard. It brings the names of its pictures, since the running content may not know it.</summary>
public sealed record LeaderboardRewardBracketsPrizeConfig(
    string currencyId,
    long amount,
    string rarityId,
    string assetName,
    string rewardType,
    bool newTag,
    string associatedSchemeCurrencyAssetName,
    string associatedSchemeCurrencyId
)
{
    public static LeaderboardRewardBracketsPrizeConfig Read(JsonElement prize)
    {
        return new(
            Name("currencyId"),
            prize.TryGetNatural(out var amount, "amount") ? amount : 0,
            Name("rarityId"),
            Name("assetName"),
            Name("rewardType"),
            prize.TryGetBool(out var isNew, "newTag") && isNew,
            Name("associatedSchemeCurrencyAssetName"),
            Name("associatedSchemeCurrencyId")
        );

        // Names become parts of paths, so anything but a plain word counts as missing.
        string Name(string key) => prize.TryGetString(out var name, key) && ServerNames.IsPlain(name) ? name : "";
    }
}

/// <summary>The banner and the prize picture of a range of places.</summary>
[Authored]
public sealed class LeaderboardRewardBracketsAssets
{
    public string rewardBracketId = "";
    public Picture rewardBracketPlateSprite = null!;
    public Picture rewardBracketRewardSprite = null!;
    public Colour rewardBracketTextColor = Colour.White;
}

/// <summary>The looks of all ranges of places.</summary>
[Authored]
public sealed class LeaderboardRewardBracketsData : DataAsset
{
    public List<LeaderboardRewardBracketsAssets> bracketsAssets = [];

    /// <summary>Stands before a range's places.</summary>
    public LocalizableString rankLabelLocId = null!;

    public bool TryGetBracketAssetsForId(string? bracketId, [NotNullWhen(true)] out LeaderboardRewardBracketsAssets? assets) =>
        (assets = bracketsAssets.Find(bracket => bracket.rewardBracketId == bracketId)) is not null;

    public Picture? GetRewardSprite(string? bracketId) =>
        TryGetBracketAssetsForId(bracketId, out var assets) ? assets.rewardBracketRewardSprite : null;
}
