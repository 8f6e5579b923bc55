namespace Vantor;

public class UpgradeLevelData
{
    public UpgradeLevelData() { }

    public UpgradeLevelData(UpgradeRequirement[] upgradeRequirements) => this.upgradeRequirements = upgradeRequirements;

    public UpgradeRequirement[] upgradeRequirements { get; set; } = [];
}
