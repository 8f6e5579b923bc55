using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorCurrencyCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorCurrencyData>(
        Text("dataName"),
        Text("assetName"),
        EnumOf<VantorCharacter>("character"),
        EnumOf<VantorCurrencyType>("currencyType"),
        EnumOf<AnalyticCurrencyType>("analyticCurrencyType"),
        IdOrEmpty("associatedCharacterId", "Character"),
        ListOf<UpgradeLevelData, UpgradeLevelCSVTreeDataProvider>("upgradeLevelDatas"),
        Modifiers("modifierDatas", "VantorScheme"),
        Key("Currency"),
        Id("rarityId", "Rarity"),
        Double("lootValue"),
        Bool("isActive"),
        Bool("isContentSpecific")
    );
