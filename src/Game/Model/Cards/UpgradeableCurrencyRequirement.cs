namespace Vantor;

/// <summary>A card level that a scheme asks for.</summary>
[DataProviderGenerator]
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

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string upgradeableCurrencyId { get; set; } = "";

    /// <summary>The level of the first playthrough; it grows with each further one.</summary>
    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public int upgradeableCurrencyLevel { get; set; }

    /// <summary>When 0 or more, the level of every playthrough.</summary>
    [field: CSVDataProviderProperty(atLeast: -1), FlatBufferProviderProperty]
    public int upgradeableCurrencyLevelOverride { get; set; } = -1;
}
