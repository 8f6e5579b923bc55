using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Deals the card store's next offer as a bag, from which the game draws.</summary>
internal sealed class CardStoreCalls : IServerFeature
{
    private const int CardsInOffer = PurchaseCardsManager.MAX_PURCHASABLE_CARDS_AMOUNT;

    /// <summary>More than one refresh can draw.</summary>
    private const int PlentyOfCards = PurchaseCardsManager.MAX_DICEBAG_POLLING_AMOUNT + 20;

    public void Register(FeatureRegistry server) =>
        server.Calls.Add(PurchaseCardsManager.GET_DICE_BAG, (player, fields, now) => GetDiceBag(server, player));

    private static JsonObject GetDiceBag(FeatureRegistry server, Player player)
    {
        var contentId = player.ContentId ?? throw RefusedException.NotFound("The player has begun no content");
        var content = server.Content.GetRecords(contentId).GetData<VantorContentData>(contentId);
        var episodeId = SeasonReplay.FindSeasonId(content, player.State.ToSave(contentId, server.KeptFields))
            ?? throw RefusedException.NotFound("The last season is over");
        var records = server.Content.GetRecords(contentId, episodeId);
        var season = records.GetData<EpisodeData>(episodeId);
        var found = season
            .purchasableCards.Where(card => card.weight > 0)
            .Where(card => player.State.IsUnlocked(records.GetData<VantorCurrencyData>(card.currencyId), contentId))
            .ToList();

        var offers = new CardOffers(player, contentId, season);
        if (server.Settings.Debug || offers.Next.Length < Math.Min(CardsInOffer, found.Count)) // a cheat asks for others
            offers.Deal(server.Roll(random => Pick(found, random)));

        var bag = Describe(offers.Next);
        (bag["rewardId"], bag["episodeId"], bag["contentId"]) = ("CardStore", episodeId, contentId);
        return new() { ["dicebag"] = bag };
    }

    private static string[] Pick(List<PurchasableCardsData> cards, Random random)
    {
        var picked = new List<string>();
        while (picked.Count < CardsInOffer && cards.Count > 0)
        {
            var left = random.Next(cards.Sum(card => card.weight));
            var next = cards.First(card => (left -= card.weight) < 0);
            cards.Remove(next);
            picked.Add(next.currencyId);
        }

        return [.. picked];
    }

    /// <summary>With fewer cards than the game looks for, it goes on drawing for a while. One bag should do for that.</summary>
    private static JsonObject Describe(string[] cards)
    {
        var count = cards.Length is 0 or CardsInOffer ? cards.Length : PlentyOfCards;
        return CrateCalls.Describe(
            Array.ConvertAll(cards, card => new RewardResult(card, 1)),
            Enumerable.Range(0, count).Select(item => item % cards.Length)
        );
    }
}
