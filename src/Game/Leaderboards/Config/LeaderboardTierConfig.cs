using System.Text.Json;
using Tessaro.Core;

namespace Vantor;

/// <summary>One tier of a leaderboard: how many play in it, who moves up or down, and what they win.</summary>
public sealed class LeaderboardTierConfig
{
    public LeaderboardTierConfig(string tierName, JsonElement described)
    {
        this.tierName = tierName;
        tierSize = described.TryGetNatural(out var size, "size") ? size : 0;
        foreach (var (start, amount, _) in ReadBlocks(described, "drop"))
            tierPromotions[start] = -amount;
        foreach (var (start, amount, players) in ReadBlocks(described, "up"))
            tierPromotions[start + players] = amount;
    }

    public string tierName { get; }

    public long tierSize { get; set; }

    /// <summary>
    /// The borders between the zones of the board, each by the first position below it. A positive value says how many tiers
    /// the players above the border rise, a negative one how many the players below it drop.
    /// </summary>
    public Dictionary<long, long> tierPromotions { get; } = [];

    public List<LeaderboardRewardBracketsConfig> rewardBracketsConfig { get; } = [];

    /// <summary>"Gold" for the divisions "Gold_I" and "Gold_II".</summary>
    public static string FamilyOf(string tierId) => tierId.Split('_')[0];

    /// <summary>The number beside the player's arrow. The position right behind a border shows none.</summary>
    public long GetTiersToMove(long position)
    {
        long best = 0;
        foreach (var (border, amount) in tierPromotions)
        {
            if (amount >= 1 ? position < border && best < amount : border < position && amount < best)
                best = amount;
        }

        return best;
    }

    private static IEnumerable<(long Start, long Amount, long Players)> ReadBlocks(JsonElement tier, string key)
    {
        foreach (var row in tier.TryGetArray(out var rows, key) ? rows : [])
        {
            if (
                row.TryGetNatural(out var start, "start")
                && row.TryGetNatural(out var amount, "amount")
                && row.TryGetNatural(out var players, "numParticipants")
            )
                yield return (start, amount, players);
        }
    }
}
