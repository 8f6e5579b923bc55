/*
 * Carries the card whose unlocked flag has just changed.
 */
namespace Vantor;

public delegate void OnUnlockHandler(IUpgradeableCurrency upgradeableCurrency);
