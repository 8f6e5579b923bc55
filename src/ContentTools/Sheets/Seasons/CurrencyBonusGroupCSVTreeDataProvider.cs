using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class CurrencyBonusGroupCSVTreeDataProvider()
    : CSVTreeDataProvider<CurrencyBonusGroup>(Double("currencyBonusPowerRequired"), Double("amount"));
