using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class UpgradeRequirementCSVTreeDataProvider()
    : CSVTreeDataProvider<UpgradeRequirement>(Id("requirementId", "Currency"), Double("requiredAmount"));
