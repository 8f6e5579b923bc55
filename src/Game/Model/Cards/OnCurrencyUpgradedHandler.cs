/*
 * Carries a card's upgrade to listeners of the whole currency manager.
 */
namespace Vantor;

public delegate void OnCurrencyUpgradedHandler(IUpgradeable upgradeable, int oldUpgradeLevel, int newUpgradeLevel);
