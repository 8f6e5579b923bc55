/*
 * Lets UpgradeAction raise anything with levels: it reads the saved level, pays, raises it, then
 * calls FireUpgraded with the old level.
 */
namespace Vantor;

public interface IUpgradeable
{
    event OnUpgradeHandler? onUpgrade;

    IUpgradeableSavedData upgradeableSavedData { get; }

    string upgradeableId { get; }

    int totalUpgradeLevels { get; }

    bool isMaxLevel { get; }

    int maxLevel { get; }

    UpgradeLevelData? GetLevelUpgradeData(int upgradeLevel);

    bool CanUpgrade();

    void Upgrade();

    void FireUpgraded(int oldUpgradeLevel);
}
