using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Tells the tiers with their zones and prizes. All events share them, so the ids in the calls choose nothing.</summary>
internal sealed class TierCalls(Leaderboards boards, ContentLibrary content)
{
    public void Register(CallTable calls)
    {
        calls.Add(LeaderboardCalls.GET_LEADERBOARD_CONFIG_DATA_CALL, (player, _, now) =>
            GetTiers(boards.StandingOf(player, now), now)
        );
        calls.Add(LeaderboardCalls.GET_LEADERBOARD_REWARDS_DATA_CALL, (_, _, _) => GetRewards());
        calls.Add(LeaderboardCalls.GET_TIER_COUNT_CALL, (player, fields, now) =>
            new JsonObject { ["count"] = Count(boards.GetTier(fields["tier"]), boards.StandingOf(player, now).Round, now) }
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

    private int Count(TierContent tier, EventRound? round, DateTime now) =>
        round is null ? tier.Size : boards.Look(round, tier, now, board => board.Count);

    /// <summary>The player's own tier comes in its real size, so that its dropping zones lie at its real end.</summary>
    private JsonObject GetTiers(Standing standing, DateTime now) =>
        new()
        {
            ["tiers"] = new JsonArray([
                .. boards.Content.Tiers.Select(tier =>
                    Describe(tier, Count(tier, tier.Id == standing.Tier ? standing.Round : null, now))
                ),
            ]),
        };

    private JsonObject GetRewards()
    {
        var rewards = new JsonObject();
        foreach (var tier in boards.Content.Tiers)
            rewards[tier.Id] = new JsonObject { ["rankRanges"] = new JsonArray([.. GetRanges(tier)]) };
        return new JsonObject { ["rewards"] = rewards };
    }

    private IEnumerable<JsonObject> GetRanges(TierContent tier)
    {
        var start = 0;
        foreach (var bracket in tier.Brackets.Append(new TierContent.Bracket(tier.Size, [])))
        {
            yield return new JsonObject
            {
                ["rankStart"] = start,
                ["rankEnd"] = bracket.LastPlace - 1,
                ["rankRewards"] = new JsonArray([.. bracket.Prizes.Select(prize => DescribePrize(prize.Key, prize.Value))]),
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
