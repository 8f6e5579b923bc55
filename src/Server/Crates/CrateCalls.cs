using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Rolls crates in advance: for each slot of a crate a bag of results.</summary>
internal sealed class CrateCalls : IServerFeature
{
    public void Register(FeatureRegistry server) =>
        server.Calls.Add("gacha/getDiceBag", (player, fields, now) => GetDiceBag(server, player, fields));

    private static JsonObject GetDiceBag(FeatureRegistry server, Player player, CallFields fields)
    {
        var contentId = fields.Get("contentId", player.ContentId ?? "");
        var episodeId = fields.Get("episodeId", "");
        var records = server.Content.GetRecords(contentId, episodeId);
        var crateId = fields["rewardId"];
        if (!records.HasData<IRewardData>(crateId) || records.GetData<IRewardData>(crateId) is not VantorGachaRewardData crate)
            throw RefusedException.NotFound($"There is no crate '{crateId}'");

        // The others have other cards, so a changed game could choose its odds.
        var rolled = contentId == player.ContentId ? player.Crates : new RolledCrates(new Notes("crate"));
        var roller = new CrateRoller(records, card => player.State.IsUnlocked(card, contentId));
        var slots = rolled.FillBag(
            crateId,
            crate.gachaSlots.Length,
            () => server.Roll(random => random.Next(1, int.MaxValue)),
            (slot, dice) => roller.Roll(crate.gachaSlots[slot], dice)
        );

        var bag = new JsonObject
        {
            ["rewardId"] = crateId,
            ["episodeId"] = episodeId,
            ["contentId"] = contentId,
        };
        for (var slot = 0; slot < slots.Length; slot++)
            bag[$"{slot}"] = Describe(slots[slot], Enumerable.Range(0, slots[slot].Length));
        return new() { ["dicebag"] = bag };
    }

    /// <param name="items">What is in the bag, as indexes of the results.</param>
    internal static JsonObject Describe(RewardResult[] results, IEnumerable<int> items) =>
        new()
        {
            ["itemsInBag"] = new JsonArray([.. items.Select(item => JsonValue.Create(item))]),
            ["indexItemMap"] = new JsonArray([.. results.Select(Describe)]),
        };

    private static JsonObject Describe(RewardResult result) =>
        new()
        {
            ["currencyId"] = result.currencyId,
            ["amount"] = result.amount,
            ["isDynamic"] = result.isDynamic,
            ["allowAsRandomReward"] = result.allowAsRandomReward,
            ["secondsOfPayout"] = result.secondsOfPayout,
        };
}
