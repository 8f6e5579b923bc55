namespace Vantor;

/// <summary>A card level that a scheme asks for.</summary>
public class UpgradeableCurrencyRequirement
{
    public UpgradeableCurrencyRequirement() { }

    public UpgradeableCurrencyRequirement(
        string upgradeableCurrencyId,
        int upgradeableCurrencyLevel,
        int upgradeableCurrencyLevelOverride
    )
    {
        this.upgradeableCurrencyId = upgradeableCurrencyId;
        this.upgradeableCurrencyLevel = upgradeableCurrencyLevel;
        this.upgradeableCurrencyLevelOverride = upgradeableCurrencyLevelOverride;
    }

    public UpgradeableCurrencyRequirement(UpgradeableCurrencyRequirement source)
        : this(source.upgradeableCurrencyId, source.upgradeableCurrencyLevel, source.upgradeableCurrencyLevelOverride) { }

    public string upgradeableCurrencyId { get; set; } = "";

    /// <summary>The level of the first playthrough; it grows with each further one.</summary>
    public int upgradeableCurrencyLevel { get; set; }

    /// <summary>When 0 or more, the level of every playthrough.</summary>
    public int upgradeableCurrencyLevelOverride { get; set; } = -1;
}
