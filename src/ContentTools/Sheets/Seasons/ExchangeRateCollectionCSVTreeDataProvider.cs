using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class ExchangeRateCollectionCSVTreeDataProvider()
    : CSVTreeDataProvider<ExchangeRateCollectionData>(Id("notEnoughCurrencyExchangeRateId", "ExchangeRate"));
