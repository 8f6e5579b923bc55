namespace Vantor.Play;

public static class CardsPlays
{
    [Play("Both collections are browsed, and a card of each is looked at and upgraded")]
    public static void Cards(Player player)
    {
        player.Start(Saves.Rich);
        player.Tap("gangCardsButton");
        player.Tap("allEpisodesFilterButton");
        player.Wait(0.5f);
        player.Shot("gang");
        player.Tap("characterFilterButton");
        player.Wait(0.5f);
        player.Shot("filter");
        player.Tap("Pirra/button");
        player.Wait(0.5f);
        player.Shot("pirra");
        foreach (var id in new[] { "Currency313", "Currency334", "Currency304", "Currency411" })
        {
            player.Services.ShowCardDetails(player.Services.currencyManager.GetVantorCurrency(id));
            player.Wait(0.5f);
            player.Shot(id);
            player.Tap("moreInfoButton");
            player.Wait(0.5f);
            player.Shot(id + "info");
            player.Escape();
            player.Wait(0.5f);
            player.Escape();
            player.Wait(0.5f);
        }
        player.Tap("schemeCardsButton");
        player.Tap("thisEpisodeFilterButton");
        player.Wait(0.5f);
        player.Shot("schemes");
        player.Tap("viewStatsButton");
        player.Wait(0.5f);
        player.Shot("books");
        player.Escape();
        player.Tap("upgradeButton");
        player.Wait(0.5f);
        player.Shot("upgrade");
    }
}
