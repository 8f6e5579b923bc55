using System.Text.Json;
using Tessaro.Core;

namespace Vantor.Server;

/// <summary>
/// The card store. The game draws its offer by itself and doesn't tell it, so the offer's save keys stay the game's. The server
/// sells what it has dealt, and counts on its own what was bought since the last refresh: each copy is dearer than the last.
/// </summary>
internal sealed class CardStoreRules : IServerFeature
{
    /// <summary>Clocks differ a little.</summary>
    private const long Tolerance = 120_000;

    /// <summary>A game without a connection refreshes on time, and the server hears of it later. This many still count.</summary>
    private const int MostLateRefreshes = 6;

    public static string SalesKey(string contentId) => SavedDataUtilities.GetKey(contentId, "sales");

    public void Register(FeatureRegistry server)
    {
        server.Rules.Add<RefreshPurchasableCardsAction>(Refresh);
        server.Rules.Add<PurchaseCardAction>(Purchase);
        server.BeforeContentBegins += LimitWait;
    }

    /// <inheritdoc cref="PlayerState.LimitTime"/>
    private static void LimitWait(Player player, string contentId, DateTime now)
    {
        player.State.LimitTime(contentId, VantorContentSavedData.LAST_PURCHASABLE_CARDS_REFRESH_TIME, now);
        var (notes, key, latest) = (NotesOf(player), SalesKey(contentId), UnixTime.ToMilliseconds(now));
        if (notes[key] is { } text && JsonSerializer.Deserialize<Sales>(text)! is var sales && sales.RefreshedAt > latest)
            notes[key] = JsonSerializer.Serialize(sales with { RefreshedAt = latest });
    }

    private static void Refresh(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        var (period, now) = (game.Content.vantorContentData.buyCardsRefreshTime * 1000, UnixTime.ToMilliseconds(replay.Now));
        var time = Math.Clamp(action.Long("timestamp"), now - MostLateRefreshes * period, now + Tolerance);
        var sales = Read(game);
        if (time <= sales.RefreshedAt + period && !replay.Server.Settings.Debug) // a cheat's cards are bought at any time
            return;

        OffersOf(game).PutOnSale();
        Write(game, sales with { RefreshedAt = time, Bought = [] });
    }

    private static void Purchase(BatchReplay replay, SentAction action)
    {
        var (game, cardId) = (replay.Game, action.Text("cardId"));
        var (season, sales) = (game.Season, Read(game));
        var count = sales.Bought.GetValueOrDefault(cardId);
        var isOneTooMany = count == 0 && sales.Bought.Count >= PurchaseCardsManager.MAX_PURCHASABLE_CARDS_AMOUNT;
        if (isOneTooMany || !OffersOf(game).IsOnSale(cardId) || !game.Currencies.IsUnlocked(cardId))
            return;

        var offer = (EpisodeSavedData)season.seasonSavedData;
        offer.RefreshPurchasableCards([cardId]);
        var (paidIn, price) = (game.Content.vantorContentData.buyCardsInputCurrencyId, game.Content.GetCardPrice(cardId, count));
        new PurchaseCardAction(cardId, paidIn, price, offer, game.Currencies, game.Clock, null).Do();
        sales.Bought[cardId] = count + 1;
        Write(game, sales);
    }

    private static CardOffers OffersOf(SeasonReplay game) => new(game.Player, game.ContentId, game.Season.episodeData);

    /// <summary>Each season starts with a fresh store.</summary>
    private static Sales Read(SeasonReplay game)
    {
        var season = game.Content.contentSavedData.playthroughAmounts.Sum();
        var kept = NotesOf(game.Player)[SalesKey(game.ContentId)] is { } text ? JsonSerializer.Deserialize<Sales>(text) : null;
        return kept?.Season == season ? kept : new(season, 0, []);
    }

    private static void Write(SeasonReplay game, Sales sales) =>
        NotesOf(game.Player)[SalesKey(game.ContentId)] = JsonSerializer.Serialize(sales);

    private static Notes NotesOf(Player player) => player.Notes("cardStore");

    /// <param name="Season">How many seasons the player had finished.</param>
    private sealed record Sales(int Season, long RefreshedAt, Dictionary<string, int> Bought);
}
