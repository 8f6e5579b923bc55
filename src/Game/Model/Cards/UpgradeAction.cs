namespace Vantor;

public delegate void OnUpgradeHandler(IUpgradeable upgradeable, int oldUpgradeLevel, int newUpgradeLevel);

/// <summary>Pays for a card's next level and raises it.</summary>
public struct UpgradeAction(IUpgradeable upgradeable, ICurrencyManager currencyManager, ITimerService timerService) : IAction
{
    /// <summary>Names the upgrade where a purchase was made for its sake.</summary>
    public const string ACTION_ID = "Upgrade";

    public string upgradeableId = upgradeable.upgradeableId;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public readonly void Do()
    {
        var oldLevel = upgradeable.upgradeableSavedData.upgradeLevel;
        if (upgradeable.GetLevelUpgradeData(oldLevel) is not { } next)
            return;

        foreach (var requirement in next.upgradeRequirements)
            currencyManager.RemoveCurrencyAmount(requirement.requirementId, requirement.requiredAmount);

        upgradeable.upgradeableSavedData.Upgrade();
        upgradeable.FireUpgraded(oldLevel);
    }
}
