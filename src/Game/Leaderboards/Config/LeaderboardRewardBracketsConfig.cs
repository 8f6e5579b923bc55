using System.Text.Json;
using Tessaro.Core;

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
