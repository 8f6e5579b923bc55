using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorAutomateBusinessesGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorAutomateBusinessesGoalData>(
        Text("dataName"),
        Key("Goal"),
        Int("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );

public sealed class VantorAutomateSpecificBusinessGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorAutomateSpecificBusinessGoalData>(
        Text("dataName"),
        Key("Goal"),
        Id("rewardId", "Reward"),
        Id("businessId", "VantorScheme"),
        Floats("difficultyIncrement")
    );

public sealed class VantorBuySpecificBusinessGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorBuySpecificBusinessGoalData>(
        Text("dataName"),
        Key("Goal"),
        Id("businessId", "VantorScheme"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );

public sealed class VantorCollectCurrenciesOfRarityGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorCollectCurrenciesOfRarityGoalData>(
        Text("dataName"),
        Key("Goal"),
        Id("rarityId", "Rarity"),
        Int("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );

public sealed class VantorCollectCurrencyGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorCollectCurrencyGoalData>(
        Text("dataName"),
        Key("Goal"),
        Id("currencyId", "Currency"),
        Double("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );

public sealed class VantorCollectCurrencyOfTypeGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorCollectCurrencyOfTypeGoalData>(
        Key("Goal"),
        EnumOf<VantorCurrencyType>("currencyType"),
        Int("amount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement"),
        Text("dataName")
    );

public sealed class VantorCollectFromSpecificBusinessGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorCollectFromSpecificBusinessGoalData>(
        Text("dataName"),
        Key("Goal"),
        Int("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Id("businessId", "VantorScheme"),
        Floats("difficultyIncrement")
    );

public sealed class VantorDynamicCollectCurrencyGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorDynamicCollectCurrencyGoalData>(
        Text("dataName"),
        Double("secondsUntilComplete"),
        Key("Goal"),
        Id("currencyId", "Currency"),
        Double("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );

public sealed class VantorGetCustomersForAllBusinessesGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorGetCustomersForAllBusinessesGoalData>(
        Text("dataName"),
        Key("Goal"),
        Int("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );

public sealed class VantorGetCustomersForBusinessesGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorGetCustomersForBusinessesGoalData>(
        Text("dataName"),
        Key("Goal"),
        Int("individualAmount"),
        Id("rewardId", "Reward"),
        Int("businessAmount"),
        Floats("difficultyIncrement")
    );

public sealed class VantorGetCustomersForSpecificBusinessGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorGetCustomersForSpecificBusinessGoalData>(
        Text("dataName"),
        Key("Goal"),
        Int("amount").As("targetAmount"),
        Id("businessId", "VantorScheme"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );

public sealed class VantorGetTotalCustomersGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorGetTotalCustomersGoalData>(
        Text("dataName"),
        Key("Goal"),
        Int("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );

public sealed class VantorGetUpgradesForSpecificCurrencyGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorGetUpgradesForSpecificCurrencyGoalData>(
        Text("dataName"),
        Key("Goal"),
        Id("currencyId", "Currency"),
        Double("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );

public sealed class VantorHitBreakpointsGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorHitBreakpointsGoalData>(
        Text("dataName"),
        Key("Goal"),
        Int("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );

public sealed class VantorSpendCurrencyGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorSpendCurrencyGoalData>(
        Text("dataName"),
        Key("Goal"),
        Id("currencyId", "Currency"),
        Double("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );

public sealed class VantorUpgradeAnyCurrencyGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorUpgradeAnyCurrencyGoalData>(
        Text("dataName"),
        Key("Goal"),
        Double("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );

public sealed class VantorUpgradeCurrencyOfTypeGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorUpgradeCurrencyOfTypeGoalData>(
        Key("Goal"),
        EnumOf<VantorCurrencyType>("currencyType"),
        Int("amount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement"),
        Text("dataName")
    );
