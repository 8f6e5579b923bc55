/*
 * Maps an upgrade level, which is solely a list of requirements.
 */
namespace Vantor;

public sealed class UpgradeLevelFlatBufferDataProvider()
    : FlatBufferDataProvider<UpgradeLevelData>(row =>
        new(row.Tables(0, new UpgradeRequirementFlatBufferDataProvider(), level => level.upgradeRequirements))
    );
