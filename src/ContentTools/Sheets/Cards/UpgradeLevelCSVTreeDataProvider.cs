using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class UpgradeLevelCSVTreeDataProvider()
    : CSVTreeDataProvider<UpgradeLevelData>(
        ListOf<UpgradeRequirement, UpgradeRequirementCSVTreeDataProvider>("upgradeRequirements")
    );
