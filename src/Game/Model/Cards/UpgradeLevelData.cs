namespace Vantor;

[DataProviderGenerator]
public class UpgradeLevelData
{
    public UpgradeLevelData() { }

    public UpgradeLevelData(UpgradeRequirement[] upgradeRequirements) => this.upgradeRequirements = upgradeRequirements;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public UpgradeRequirement[] upgradeRequirements { get; set; } = [];
}
