namespace Vantor;

public static class CardPrices
{
    /// <summary>What the card store asks for one copy, in the content's paying currency. Each copy bought makes the next dearer.</summary>
    public static int Of(string cardId, int purchaseCount, VantorContent content, IDataManager records)
    {
        var rates = (ContentExchangeRate)content.exchangeRateCollection!;
        var card = records.GetData<VantorCurrencyData>(cardId);
        var paidIn = records.GetData<CurrencyData>(content.vantorContentData.buyCardsInputCurrencyId);
        var step = rates.GetExchangeRateIdByRarity(card.rarityId ?? "") is { Length: > 0 } id
            ? rates.GetExchangeRateData(id).modifier
            : 0;
        return (int)
            Math.Round(rates.buyCardsExchangeRate!.Exchange(card, paidIn) + step * purchaseCount, MidpointRounding.AwayFromZero);
    }
}
