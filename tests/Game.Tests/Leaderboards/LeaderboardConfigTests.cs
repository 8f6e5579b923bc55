/*
 * Checks how leaderboard settings are read from loosely formed JSON and how scores are packed into
 * stored integers. Tiers come from the constructor and reward brackets from AddTierRewardsInfo,
 * which has to run before a bracket is looked up by tier and rank. The score tests need no
 * configuration and call the encoding and its display directly.
 */
using System.Text.Json;

namespace Vantor.Tests;

public sealed class LeaderboardConfigTests
{
    /// <summary>
    /// Only Gold_I is kept as a tier: the second entry has a number for a name and the third has no
    /// zones. Within Gold_I the unreadable size and amount don't spoil the rest.
    /// </summary>
    private const string Tiers = """
        { "tiers": [
          { "tier": "Gold_I", "size": "many",
            "up": [{ "start": 0, "amount": 2, "numParticipants": 10 }, { "start": 10, "amount": "one", "numParticipants": 5 }],
            "drop": [{ "start": 90, "amount": 1, "numParticipants": 10 }] },
          { "tier": 7 },
          { "tier": "Gold_II" } ] }
        """;

    /// <summary>
    /// The presence of the tiers key makes the board rewarded, even if its value is empty or no
    /// list.
    /// </summary>
    [Theory]
    [InlineData("null", false)]
    [InlineData("{}", false)]
    [InlineData("""{ "tiers": [] }""", true)]
    [InlineData("""{ "tiers": 3 }""", true)]
    public void A_reply_without_tiers_gives_none(string reply, bool isRewarded)
    {
        var config = new LeaderboardConfig(Json(reply));

        Assert.Equal(isRewarded, config.isRewarded);
        Assert.Empty(config.tiers);
    }

    /// <summary>
    /// The first ten positions, 0 to 9, move up by 2. Position 10 falls into the zone with the
    /// unreadable amount and stays, and the drop begins at 91, not at 90.
    /// </summary>
    [Theory]
    [InlineData(9, 2)]
    [InlineData(10, 0)]
    [InlineData(90, 0)]
    [InlineData(91, -1)]
    public void What_can_be_read_of_the_zones_moves_a_position(long position, long tiers)
    {
        var tier = Assert.Single(new LeaderboardConfig(Json(Tiers)).tiers).Value;

        Assert.Equal(tiers, tier.GetTiersToMove(position));
    }

    /// <summary>
    /// Ranks count from 0 and are shown from 1, so the range 4 to 9 reads 5-10. Rank 3 falls into
    /// the gap between two ranges and finds nothing, while 500, beyond the end, gets the last
    /// bracket.
    /// </summary>
    [Theory]
    [InlineData(0, "Huge 1")]
    [InlineData(3, null)]
    [InlineData(9, "Medium 5-10")]
    [InlineData(500, "NoReward 31-50")]
    public void A_rank_finds_its_bracket(long rank, string? expected)
    {
        var config = new LeaderboardConfig(Json(Tiers));
        var ranges = new[] { (0, 0), (1, 2), (4, 9), (10, 19), (20, 29), (30, 49) }.Select(range => new
        {
            rankStart = range.Item1,
            rankEnd = range.Item2,
        });
        config.AddTierRewardsInfo(
            JsonSerializer.SerializeToElement(new { rewards = new { Tin = 1, Gold_I = new { rankRanges = ranges } } })
        );

        var isFound = config.TryGetRewardBracketConfigForTierIdAndRank("Gold_I", rank, out var bracket);

        Assert.Equal(expected, isFound ? $"{bracket!.rewardBracketId} {bracket.bracketIntervalString}" : null);
    }

    /// <summary>
    /// The millions hold the number of digits less one, and the six digits below hold the leading
    /// digits of the score: 385 has three digits, which gives 2 and 385000.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(385, 2_385_000)]
    [InlineData(1000, 3_100_000)]
    [InlineData(123_456, 5_123_456)]
    [InlineData(250_000_000, 8_250_000)]
    public void A_score_survives_the_hosted_backend(long score, int stored)
    {
        Assert.Equal(stored, StatisticValue.Encode(score));
        Assert.Equal(score, StatisticValue.Decode(stored));
    }

    /// <summary>
    /// The largest integer would unpack to more than a double can hold; the text shows the leading
    /// digits of double.MaxValue instead. Negative values show as 0.
    /// </summary>
    [Theory]
    [InlineData(5_123_456, "123.46 K")]
    [InlineData(int.MaxValue, "179.76 dt")]
    [InlineData(int.MinValue, "0")]
    public void Every_stored_score_can_be_shown(int stored, string text) =>
        Assert.Equal(text, FriendsLeaderboardProvider.ProcessPlayFabStatValue(stored));

    private static JsonElement Json(string text) => JsonSerializer.Deserialize<JsonElement>(text);
}
