namespace Vantor;

/// <summary>A currency whose units are copies of a card that can be upgraded.</summary>
public class UpgradeableCurrencyData : CurrencyData, IUpgradeableCurrencyData, IModifierData
{
    public UpgradeableCurrencyData() { }

    public UpgradeableCurrencyData(
        string id,
        string? rarityId,
        double lootValue,
        bool isActive,
        bool isContentSpecific,
        UpgradeLevelData[] upgradeLevelDatas,
        ModifierData[] modifierDatas
    )
        : base(id, rarityId, lootValue, isActive, isContentSpecific)
    {
        this.upgradeLevelDatas = upgradeLevelDatas;
        this.modifierDatas = modifierDatas;
    }

    public UpgradeableCurrencyData(UpgradeableCurrencyData source)
        : base(source)
    {
        upgradeLevelDatas = source.upgradeLevelDatas;
        modifierDatas = source.modifierDatas;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public UpgradeLevelData[] upgradeLevelDatas { get; set; } = [];

    /// <summary>What the card does for the economy: each row has one amount for each level.</summary>
    [field: CSVDataProviderProperty("VantorScheme"), FlatBufferProviderProperty]
    public ModifierData[] modifierDatas { get; set; } = [];

    public static new UpgradeableCurrencyData Create() => new() { id = NewId.Text() };

    public UpgradeLevelData? GetUpgradeDataForLevel(int upgradeLevel) =>
        upgradeLevel >= 0 && upgradeLevel < upgradeLevelDatas.Length ? upgradeLevelDatas[upgradeLevel] : null;

    public override ISavedData CreateSavedData() => new UpgradeableCurrencySavedData();

    public virtual IUpgradeableCurrency CreateUpgradeableCurrency(
        IActionManager actionManager,
        ITimerService timerService,
        IUpgradeableCurrencyManager currencyManager,
        IEconomy economy,
        UpgradeableCurrencySavedData currencySavedData
    ) =>
        new UpgradeableCurrency(
            new UpgradeableCurrencyParameters(actionManager, timerService, currencyManager, economy, this, currencySavedData)
        );
}
