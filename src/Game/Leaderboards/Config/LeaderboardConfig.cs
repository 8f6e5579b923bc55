using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The tiers of a leaderboard with their promotions and prizes, as the server describes them. Position 0 is first place.</summary>
public sealed class LeaderboardConfig(bool isRewarded = false)
{
    public const string NO_REWARD = "NoReward";

    private static readonly string[] PrizeBracketIds = ["Huge", "Large", "Medium", "Small", "Tiny"];

    /// <param name="reply">The server's tiers. Reading stops at a tier without an id.</param>
    public LeaderboardConfig(JsonElement reply)
        : this(reply.ValueKind is JsonValueKind.Object && reply.TryGetProperty("tiers", out _))
    {
        if (!reply.TryGetArray(out var described, "tiers"))
            return;

        foreach (var tier in described)
        {
            if (!tier.TryGetString(out var id, "tier"))
                return;

            tiers[id] = new LeaderboardTierConfig(id, tier);
        }
    }

    /// <summary>False for the friends' leaderboard, which has neither tiers nor prizes.</summary>
    public bool isRewarded { get; } = isRewarded;

    /// <summary>Lowest first.</summary>
    public OrderedDictionary<string, LeaderboardTierConfig> tiers { get; } = [];

    public static string IdForIndex(int index) => PrizeBracketIds.ElementAtOrDefault(index) ?? NO_REWARD;

    public void AddTierRewardsInfo(JsonElement reply)
    {
        if (!reply.TryGetObject(out var rewards, "rewards"))
            return;

        foreach (var (tierId, reward) in rewards)
        {
            if (tiers.TryGetValue(tierId, out var tier) && reward.TryGetArray(out var ranges, "rankRanges"))
            {
                tier.rewardBracketsConfig.AddRange(
                    ranges.Select((range, index) => new LeaderboardRewardBracketsConfig(IdForIndex(index), range))
                );
            }
        }
    }

    public void UpdatePlayerTierSize(string tierId, JsonElement reply)
    {
        if (!reply.TryGetNatural(out var count, "count") || !tiers.TryGetValue(tierId, out var tier))
            return;

        tier.tierSize = count;
        Log.Info($"Player Tier Size updated: {count}");
    }

    public bool TryGetRewardBracketConfigForTierIdAndRank(
        string? tierId,
        long rank,
        [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out LeaderboardRewardBracketsConfig? bracket
    )
    {
        bracket = tiers.GetValueOrDefault(tierId ?? "")?.rewardBracketsConfig.Find(one => one.Holds(rank));
        return bracket is not null;
    }
}
