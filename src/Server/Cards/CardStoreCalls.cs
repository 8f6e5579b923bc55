using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Rolls the bag from which the game draws the card store's offers.</summary>
internal sealed class CardStoreCalls : IServerFeature
{
    /// <summary>More than one refresh can draw.</summary>
    private const int CardsInBag = PurchaseCardsManager.MAX_DICEBAG_POLLING_AMOUNT + 20;

    public void Register(FeatureRegistry server) =>
        server.Calls.Add(PurchaseCardsManager.GET_DICE_BAG, (player, fields, now) => GetDiceBag(server, player));

    private static JsonObject GetDiceBag(FeatureRegistry server, Player player)
    {
        var contentId = player.ContentId ?? throw RefusedException.NotFound("The player has begun no content");
        var content = server.Content.GetRecords(contentId).GetData<VantorContentData>(contentId);
        var episodeId = SeasonReplay.FindSeasonId(content, player.State.ToSave(contentId, server.KeptFields))
            ?? throw RefusedException.NotFound("The last season is over");
        var records = server.Content.GetRecords(contentId, episodeId);
        var pool = Array.FindAll(records.GetData<EpisodeData>(episodeId).purchasableCards, card => card.weight > 0);

        // The game passes over cards that the player lacks, and might run out of draws among them.
        var found = Array.FindAll(pool, card =>
            CrateCalls.IsUnlocked(player.State, contentId, records.GetData<VantorCurrencyData>(card.currencyId))
        );
        var cards = found.Length > 0 ? found : pool;
        var lots = cards.SelectMany((card, index) => Enumerable.Repeat(index, card.weight)).ToArray();
        int[] items;
        lock (server.Random)
            items = lots.Length > 0 ? server.Random.GetItems(lots, CardsInBag) : [];

        var bag = CrateCalls.Describe([.. cards.Select(card => new RewardResult(card.currencyId, 1))], items);
        (bag["rewardId"], bag["episodeId"], bag["contentId"]) = ("CardStore", episodeId, contentId);
        return new() { ["dicebag"] = bag };
    }
}
