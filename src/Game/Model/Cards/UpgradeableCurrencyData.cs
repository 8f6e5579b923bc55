/*
 * Defines a card's static data and the state that is saved for it. The static side holds one price
 * entry per level step and the modifier rows, and CreateUpgradeableCurrency combines them with
 * services and saved data into a runtime card. The saved side adds a level and an unlocked flag to
 * the currency amount. It changes the level without looking at prices or the last level; those
 * checks belong to the card and UpgradeAction.
 */
namespace Vantor;

public interface IUpgradeableCurrencyData : IUpgradeData, ICurrencyData
{
    ModifierData[] modifierDatas { get; }

    IUpgradeableCurrency CreateUpgradeableCurrency(
        IActionManager actionManager,
        ITimerService timerService,
        IUpgradeableCurrencyManager currencyManager,
        IEconomy economy,
        UpgradeableCurrencySavedData currencySavedData
    );
}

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

    /// <summary>
    /// Both arrays are shared with the source, so a price or modifier row changed in one shows in
    /// the other.
    /// </summary>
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

    /// <summary>
    /// Out of range gives null instead of an exception, and callers take null to mean that no level
    /// follows. With 3 entries, levels 0 to 2 return one; -1 and 3 return null.
    /// </summary>
    public UpgradeLevelData? GetUpgradeDataForLevel(int upgradeLevel) =>
        upgradeLevel >= 0 && upgradeLevel < upgradeLevelDatas.Length ? upgradeLevelDatas[upgradeLevel] : null;

    /// <summary>
    /// Has to be this type: the card keeps its level and unlocked flag in it.
    /// </summary>
    public override ISavedData CreateSavedData() => new UpgradeableCurrencySavedData();

    /// <summary>
    /// Call it once for each card that should work: the new card registers with the economy in its
    /// constructor, so a spare one would register as well.
    /// </summary>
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

public class UpgradeableCurrencySavedData : CurrencySavedData, IUpgradeableSavedData
{
    /// <summary>
    /// Names under which the two values are kept in a save; renaming one cuts it off from values
    /// stored under the old name.
    /// </summary>
    public const string UPGRADE_LEVEL = "upgradeLevel";
    public const string IS_UNLOCKED = "isUnlocked";

    public UpgradeableCurrencySavedData() { }

    /// <summary>
    /// The flag is taken as given and isn't worked out from the amount: 5 copies with false make a
    /// locked card.
    /// </summary>
    public UpgradeableCurrencySavedData(double amount, int upgradeLevel, bool isUnlocked)
        : base(amount)
    {
        this.upgradeLevel = upgradeLevel;
        this.isUnlocked = isUnlocked;
    }

    public int upgradeLevel { get; private set; }

    public bool isUnlocked { get; private set; }

    /// <summary>Any amount that is set unlocks the card, even 0.</summary>
    public override void SetAmount(double amount)
    {
        base.SetAmount(amount);
        if (!isUnlocked)
            Unlock();
    }

    /// <summary>
    /// Adds one level without a limit; UpgradeAction makes sure first that a price for the step
    /// exists.
    /// </summary>
    public void Upgrade() => upgradeLevel++;

    public void Unlock() => isUnlocked = true;

    /// <summary>
    /// Passes each current value in and keeps what comes back. The base call has to stay, as it
    /// handles the fields of the plain currency.
    /// </summary>
    protected override void Exchange(SavedFields fields)
    {
        base.Exchange(fields);
        upgradeLevel = fields.Int(UPGRADE_LEVEL, upgradeLevel);
        isUnlocked = fields.Bool(IS_UNLOCKED, isUnlocked);
    }
}

public interface IUpgradeableSavedData : ISavedData
{
    int upgradeLevel { get; }

    void Upgrade();
}
