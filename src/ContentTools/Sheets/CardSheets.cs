using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class UpgradeLevelCSVTreeDataProvider()
    : CSVTreeDataProvider<UpgradeLevelData>(
        ListOf<UpgradeRequirement, UpgradeRequirementCSVTreeDataProvider>("upgradeRequirements")
    );

public sealed class UpgradeRequirementCSVTreeDataProvider()
    : CSVTreeDataProvider<UpgradeRequirement>(Id("requirementId", "Currency"), Double("requiredAmount"));

public sealed class VantorCharacterCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorCharacterData>(
        Text("dataName"),
        Text("assetName"),
        Key("Character"),
        Bool("isActive"),
        Bool("isContentSpecific")
    );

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

public sealed class VantorRarityCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorRarityData>(Text("dataName"), Text("assetName"), Key("Rarity"));

public sealed class VantorSimpleCurrencyCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorSimpleCurrencyData>(
        Text("dataName"),
        Text("assetName"),
        EnumOf<AnalyticCurrencyType>("analyticCurrencyType"),
        Key("Currency"),
        Id("rarityId", "Rarity"),
        Double("lootValue"),
        Bool("isActive"),
        Bool("isContentSpecific")
    );
