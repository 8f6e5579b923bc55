namespace Vantor;

public interface IUpgradeData : IStaticData
{
    /// <summary>Entry i says what going from level i to the next costs.</summary>
    UpgradeLevelData[] upgradeLevelDatas { get; }

    /// <summary>None when no level follows.</summary>
    UpgradeLevelData? GetUpgradeDataForLevel(int upgradeLevel);
}
