/*
 * Holds the price of one level step as a list of requirements, each an amount of one currency. A
 * requirement compares its amount with what the currency manager reports, either as yes or no or
 * as a fraction. Both ways first reject amounts of 0 or less with an
 * InvalidUpgradeRequirementException, so bad data shows when it is asked about, not when it is
 * loaded.
 */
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

/// <summary>A currency that an upgrade costs; copies of a card are a currency too.</summary>
[DataProviderGenerator]
public class UpgradeRequirement
{
    public UpgradeRequirement() { }

    public UpgradeRequirement(string requirementId, double requiredAmount)
    {
        this.requirementId = requirementId;
        this.requiredAmount = requiredAmount;
    }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string requirementId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double requiredAmount { get; set; }

    /// <summary>
    /// Judges this one currency; the card combines the answers for the whole level. Holding exactly
    /// the amount is enough: 50 of 50 passes, 49 doesn't.
    /// </summary>
    public bool CanUpgrade(ICurrencyManager currencymanager)
    {
        RequirePositiveAmount();
        return currencymanager.GetCurrencyAmount(requirementId) >= requiredAmount;
    }

    /// <summary>How much of the requirement the player holds, from 0 to 1.</summary>
    public float GetUpgradeProgression(ICurrencyManager currencymanager)
    {
        // Has to run before the division, which a required amount of 0 would spoil. With 120
        // required, holding 30 gives 0.25, and holding 200 gives 1 because of the clamp.
        RequirePositiveAmount();
        return (float)Math.Clamp(currencymanager.GetCurrencyAmount(requirementId) / requiredAmount, 0, 1);
    }

    private void RequirePositiveAmount()
    {
        if (requiredAmount <= 0)
            throw new InvalidUpgradeRequirementException("Required Amount must be greater than 0");
    }
}

public class InvalidUpgradeRequirementException(string message) : UpgradeException(message);
