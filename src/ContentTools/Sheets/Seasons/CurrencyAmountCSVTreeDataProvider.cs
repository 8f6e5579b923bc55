using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class CurrencyAmountCSVTreeDataProvider()
    : CSVTreeDataProvider<CurrencyAmount>(Id("currencyId", "Currency"), Double("currencyAmount"));
