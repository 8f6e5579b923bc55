/*
 * Puts a tile for a card or a plain currency into a dialog section. InitCard tells the two apart
 * by the id, builds the tile and passes it to AddLayering, which must come last because it works
 * on the finished tile.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>A section of the new-cards dialog that shows tiles.</summary>
public abstract class FtueCardTileSection : GenericDialogSectionBase
{
    public void InitCard(string cardId, Transform parent, ScreenServices services)
    {
        var (currencies, views) = (services.currencyManager, services.viewDataManager);
        var isCard = currencies.IsVantorCurrency(cardId);
        var tile = lifetime.AddView<CardView>(
            services.viewManager,
            isCard ? views.OfCard(cardId) : views.OfCurrency(cardId),
            parent
        );
        // A plain currency has no VantorCurrency object, so its tile is set up from the amount
        // held.
        if (isCard)
            tile.InitForCardUnlock(currencies.GetVantorCurrency(cardId), services);
        else
            tile.InitForFtueNewCurrrency(views.OfCurrency(cardId), currencies.GetCurrencyAmount(cardId));

        AddLayering(tile);
    }

    /// <summary>The dialog's layers carry the tile above its panel.</summary>
    public void AddLayering(CardView tile) => tile.FlattenOntoLayerable(_layerableElements);
}
