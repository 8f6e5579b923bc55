namespace Vantor;

/// <summary>Upgrading a card in the middle of a season.</summary>
public static class CardUpgrades
{
    /// <summary>Upgrades the card, and lets the schemes that it speeds up run at their new pace at once.</summary>
    /// <returns>False if the player can't afford it; nothing has happened then.</returns>
    public static bool TryUpgrade(this UpgradeableCurrency card, ISeason? season)
    {
        if (!card.CanUpgrade())
            return false;

        card.Upgrade();
        foreach (var scheme in season?.businesses ?? [])
        {
            if (card.modifierData.modifierDatas.Any(row => row.Affects(scheme.businessData.id, Economy.CATEGORY_BUSINESS_SPEED)))
                scheme.businessState?.UpgradeBusiness();
        }

        return true;
    }

    /// <summary>What the next level costs beside copies of the card; null at the last level.</summary>
    public static UpgradeRequirement? GetUpgradePrice(this UpgradeableCurrency card) =>
        card.GetLevelUpgradeData(card.currentLevel)
            ?.upgradeRequirements.FirstOrDefault(requirement => requirement.requirementId != card.upgradeableId);

    /// <summary>What the next level costs and the player doesn't have, in the level's order.</summary>
    public static UpgradeRequirement[] GetMissingRequirements(this UpgradeableCurrency card, ICurrencyManager currencies) =>
        Array.FindAll(card.GetLevelUpgradeData(card.currentLevel)?.upgradeRequirements ?? [], requirement =>
            !requirement.CanUpgrade(currencies)
        );
}
