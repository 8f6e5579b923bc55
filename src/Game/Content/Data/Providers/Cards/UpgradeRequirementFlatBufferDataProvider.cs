/*
 * Maps one upgrade requirement: its id, then the amount needed as double.
 */
namespace Vantor;

public sealed class UpgradeRequirementFlatBufferDataProvider()
    : FlatBufferDataProvider<UpgradeRequirement>(row =>
        new(row.Text(0, requirement => requirement.requirementId), row.Double(1, requirement => requirement.requiredAmount))
    );
