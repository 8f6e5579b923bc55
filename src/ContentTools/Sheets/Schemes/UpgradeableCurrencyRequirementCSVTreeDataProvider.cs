using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class UpgradeableCurrencyRequirementCSVTreeDataProvider()
    : CSVTreeDataProvider<UpgradeableCurrencyRequirement>(
        Id("upgradeableCurrencyId", "Currency"),
        Int("upgradeableCurrencyLevel"),
        Int("upgradeableCurrencyLevelOverride")
    );
