/*
 * Carries the upgraded item with its levels before and after.
 */
namespace Vantor;

public delegate void OnUpgradeHandler(IUpgradeable upgradeable, int oldUpgradeLevel, int newUpgradeLevel);
