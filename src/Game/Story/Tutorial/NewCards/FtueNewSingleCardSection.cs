using Tessaro.Engine;

namespace Vantor;

/// <summary>A card or a currency in its glow.</summary>
public class FtueNewSingleCardSection : GenericDialogSectionBase
{
    [Authored]
    private Transform cardContainer = null!;

    public void Init(string cardId, ScreenServices services) => InitCard(cardId, cardContainer, services);

    protected void InitCard(string cardId, Transform parent, ScreenServices services)
    {
        var (currencies, views) = (services.currencyManager, services.viewDataManager);
        var isCard = currencies.IsVantorCurrency(cardId);
        var tile = lifetime.AddView<CardView>(
            services.viewManager,
            isCard ? views.OfCard(cardId) : views.OfCurrency(cardId),
            parent
        );
        if (isCard)
            tile.InitForCardUnlock(currencies.GetVantorCurrency(cardId), services);
        else
            tile.InitForFtueNewCurrrency(views.OfCurrency(cardId), currencies.GetCurrencyAmount(cardId));
        tile.FlattenOntoLayerable(_layerableElements);
    }
}
