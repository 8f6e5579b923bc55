/*
 * Answers the game's questions about the leaderboard tiers: their zones, the prizes by rank, and
 * how many places a tier has. Each handler first asks the boards for the player's standing, and
 * the answer is built from that. The standing decides whether a tier is measured by its real board
 * or by the size in the content, and it goes along when prizes are looked up. Zones come from
 * TierZones, and nothing is stored here.
 */
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Tells the tiers with their zones and prizes. All events share them, so the ids in the calls choose nothing.</summary>
internal sealed class TierCalls(Leaderboards boards, ContentLibrary content)
{
    public void Register(CallTable calls)
    {
        calls.Add(LeaderboardCalls.GET_LEADERBOARD_CONFIG_DATA_CALL, (player, _, now) =>
            GetTiers(player, boards.StandingOf(player, now), now)
        );
        calls.Add(LeaderboardCalls.GET_LEADERBOARD_REWARDS_DATA_CALL, (player, _, now) =>
            GetRewards(boards.StandingOf(player, now))
        );
        calls.Add(LeaderboardCalls.GET_TIER_COUNT_CALL, (player, fields, now) =>
            new JsonObject { ["count"] = Count(player, boards.StandingOf(player, now), boards.GetTier(fields["tier"]), now) }
        );
    }

    private static JsonObject Describe(TierContent tier, int size)
    {
        return new JsonObject
        {
            ["tier"] = tier.Id,
            ["size"] = size,
            ["up"] = Zones(direction: 1),
            ["drop"] = Zones(direction: -1),
        };

        // The sign of a zone's tiers picks the list, and the amount is sent without it. With 30
        // contestants, a drop zone of 5 places that moves one tier arrives as (25, 5, -1) and
        // becomes start 25, amount 1 under "drop".
        JsonArray Zones(int direction) =>
            new([
                .. tier.ZonesAmong(size)
                    .Where(zone => Math.Sign(zone.Tiers) == direction)
                    .Select(zone => new JsonObject
                    {
                        ["start"] = zone.Start,
                        ["amount"] = Math.Abs(zone.Tiers),
                        ["numParticipants"] = zone.Places,
                    }),
            ]);
    }

    /// <summary>
    /// Without a round there is no board to count, so the tier's size from the content stands in.
    /// </summary>
    private int Count(Player player, Standing standing, TierContent tier, DateTime now) =>
        standing.Round is null ? tier.Size : boards.Look(player, standing, tier, now, board => board.Count);

    /// <summary>The player's own tier comes in its real size, so that its dropping zones lie at its real end.</summary>
    private JsonObject GetTiers(Player player, Standing standing, DateTime now) =>
        new()
        {
            ["tiers"] = new JsonArray([
                .. boards.Content.Tiers.Select(tier =>
                    Describe(tier, tier.Id == standing.Tier ? Count(player, standing, tier, now) : tier.Size)
                ),
            ]),
        };

    private JsonObject GetRewards(Standing standing)
    {
        var rewards = new JsonObject();
        foreach (var tier in boards.Content.Tiers)
            rewards[tier.Id] = new JsonObject
            {
                ["rankRanges"] = new JsonArray([.. GetRanges(standing, boards.AsPromised(tier, standing))]),
            };
        return new JsonObject { ["rewards"] = rewards };
    }

    /// <summary>
    /// Ranks count from 0 and rankEnd is inclusive, while LastPlace is the first position beyond
    /// the bracket. Brackets ending at 1 and 3 in a tier of 50 give 0 to 0, 1 to 2 and 3 to 49.
    /// Brackets must be in rising order, since each begins where the one before ended.
    /// </summary>
    private IEnumerable<JsonObject> GetRanges(Standing standing, TierContent tier)
    {
        var start = 0;
        // The added bracket without prizes covers the places after the last one, up to the tier's
        // size.
        foreach (var bracket in tier.Brackets.Append(new TierContent.Bracket(tier.Size, [])))
        {
            // The prizes at the first rank stand for the whole range. They are listed before start
            // moves on.
            yield return new JsonObject
            {
                ["rankStart"] = start,
                ["rankEnd"] = bracket.LastPlace - 1,
                ["rankRewards"] = new JsonArray([
                    .. Leaderboards.PrizesOf(standing, tier, start).Select(prize => DescribePrize(prize.Key, prize.Value)),
                ]),
            };
            start = bracket.LastPlace;
        }
    }

    private JsonObject DescribePrize(string currencyId, int amount)
    {
        var prize = EventPrizes.Describe(content, currencyId, amount, amount, isNew: false);
        return new JsonObject
        {
            ["currencyId"] = currencyId,
            ["amount"] = amount,
            ["rarityId"] = prize.rarityId,
            ["assetName"] = prize.assetName,
            ["rewardType"] = prize.rewardType,
            ["associatedSchemeCurrencyId"] = prize.associatedSchemeCurrencyId,
            ["associatedSchemeCurrencyAssetName"] = prize.associatedSchemeCurrencyAssetName,
        };
    }
}
