namespace Vantor;

[DataProviderGenerator]
public class UpgradeLevelData
{
    public UpgradeLevelData() { }

    public UpgradeLevelData(UpgradeRequirement[] upgradeRequirements) => this.upgradeRequirements = upgradeRequirements;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public UpgradeRequirement[] upgradeRequirements { get; set; } = [];
}

public interface IUpgradeData : IStaticData
{
    /// <summary>Entry i says what going from level i to the next costs.</summary>
    UpgradeLevelData[] upgradeLevelDatas { get; }

    /// <summary>None when no level follows.</summary>
    UpgradeLevelData? GetUpgradeDataForLevel(int upgradeLevel);
}

public class UpgradeException : Exception
{
    public UpgradeException(string message)
        : base(message) { }

    public UpgradeException(string message, Exception innerException)
        : base(message, innerException) { }
}
