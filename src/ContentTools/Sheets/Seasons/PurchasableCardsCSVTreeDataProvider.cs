using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class PurchasableCardsCSVTreeDataProvider()
    : CSVTreeDataProvider<PurchasableCardsData>(Id("currencyId", "Currency"), Int("weight"));
