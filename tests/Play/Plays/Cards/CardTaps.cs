namespace Vantor.Play;

internal static class CardTaps
{
    /// <summary>On the collection that is shown, opens a card, or asks for the upgrade of a scheme's.</summary>
    /// <returns>False if the collection doesn't show it.</returns>
    public static bool TapCard(this Player player, VantorCurrency card)
    {
        var tiles = player.See<CardScreenView>().Object.GetBelow<CardView>(includeInactive: true);
        if (tiles.FirstOrDefault(tile => tile.currency == card)?.Object is not { } tile)
            return false;

        var ofScheme = tile.GetAbove<SchemeCardView>();
        player.ScrollAndTap(ofScheme is null ? tile : ofScheme.Object.ButtonNamed("upgradeButton"));
        return true;
    }
}
