using System.Text.Json;

namespace Vantor.Server;

/// <summary>
/// The cards that the server has picked for a player's card store. The next ones are picked when the last have gone on sale,
/// so a game that asks again and again gets no other cards.
/// </summary>
internal sealed class CardOffers
{
    private readonly Notes notes;
    private readonly string key;
    private Dealt dealt;

    public CardOffers(Player player, string contentId, EpisodeData season)
    {
        notes = player.Notes("cardStore");
        key = SavedDataUtilities.GetKey(contentId, "offers");
        var kept = notes[key] is { } text ? JsonSerializer.Deserialize<Dealt>(text) : null;

        // Games once chose among all the season's cards. What such a game has on sale must still be sold after the update.
        var isOfOlderGame = kept is null && notes[CardStoreRules.SalesKey(contentId)] is not null;
        string[] onSale = isOfOlderGame ? Array.ConvertAll(season.purchasableCards, card => card.currencyId) : [];
        dealt = kept?.Season == season.id ? kept : new(season.id, onSale, [], IsWaiting: false);
    }

    /// <summary>What the game's next refresh puts on sale; empty until it is dealt.</summary>
    public string[] Next => dealt.IsWaiting ? dealt.Latest : [];

    /// <summary>A refresh may have drawn the end of one offer and the beginning of another.</summary>
    public bool IsOnSale(string cardId) => dealt.Latest.Contains(cardId) || dealt.Before.Contains(cardId);

    public void Deal(string[] cards) =>
        Keep(dealt with { Latest = cards, Before = dealt.IsWaiting ? dealt.Before : dealt.Latest, IsWaiting = true });

    public void PutOnSale() => Keep(dealt with { IsWaiting = false });

    private void Keep(Dealt changed) => notes[key] = JsonSerializer.Serialize(dealt = changed);

    private sealed record Dealt(string Season, string[] Latest, string[] Before, bool IsWaiting);
}
