using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorBusinessBalanceCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorBusinessBalanceData>(
        Text("dataName"),
        Key("BusinessBalance"),
        Double("costToBuy"),
        Id("buyCurrencyId", "Currency"),
        ListOf<UpgradeableCurrencyRequirement, UpgradeableCurrencyRequirementCSVTreeDataProvider>(
            "upgradeableCurrencyBuyRequirements"
        ),
        Double("costToAutomate"),
        Id("automateCurrencyId", "Currency"),
        ListOf<UpgradeableCurrencyRequirement, UpgradeableCurrencyRequirementCSVTreeDataProvider>(
            "upgradeableCurrencyAutomationRequirements"
        ),
        Double("basePayout"),
        Id("payoutCurrencyId", "Currency"),
        Double("baseProgressionCost"),
        Id("progressionCurrencyId", "Currency"),
        Double("rampingCoefficient"),
        Double("baseSpeed")
    );
