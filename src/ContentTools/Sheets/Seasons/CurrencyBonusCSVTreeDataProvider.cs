using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class CurrencyBonusCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<CurrencyBonusData>(
        Key("CurrencyBonus"),
        Text("dataName"),
        Id("currencyId", "Currency"),
        ListOf<CurrencyBonusGroup, CurrencyBonusGroupCSVTreeDataProvider>("currencyBonusGroups"),
        Id("rarityId", "Rarity"),
        Bool("isActive", true)
    );
