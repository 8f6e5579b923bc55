using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class PurchaseCardsScalingValueCSVTreeDataProvider()
    : CSVTreeDataProvider<PurchaseCardsScalingValueData>(Id("rarityId", "Rarity"), Id("exchangeRateId", "ExchangeRate"));
