using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Tells the game what its next crates pay: for each slot of a crate a bag of results.</summary>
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

        var roller = new CrateRoller(records, card => player.State.IsUnlocked(card, contentId));
        var (before, openings) = new CrateRow(server, player, crate).FillBag(fields.Number("drawn") ?? 0, roller);
        var bag = new JsonObject
        {
            ["rewardId"] = crateId,
            ["episodeId"] = episodeId,
            ["contentId"] = contentId,
            ["first"] = before,
        };
        for (var slot = 0; slot < crate.gachaSlots.Length; slot++)
        {
            // The game draws the last ones first.
            RewardResult[] results = [.. openings.Select(opening => opening[slot]).OfType<RewardResult>().Reverse()];
            bag[$"{slot}"] = Describe(results, Enumerable.Range(0, results.Length));
        }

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
