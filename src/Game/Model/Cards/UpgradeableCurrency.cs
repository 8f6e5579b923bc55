/*
 * Runs a card on top of an ordinary currency: copies are its amount, while level and unlocked flag
 * sit in the same saved data object. Upgrade queues an UpgradeAction, which pays through the
 * currency manager, raises the saved level and calls FireUpgraded. The card registers itself with
 * the economy when constructed, and ApplyModifiers then changes values according to the current
 * level. Add and Set compare the unlocked flag before and after the change to decide whether
 * onUnlock fires.
 */
using Tessaro.Core;

namespace Vantor;

public delegate void OnUnlockHandler(IUpgradeableCurrency upgradeableCurrency);

/// <summary>A card: a currency that counts its copies, and that can be upgraded.</summary>
public interface IUpgradeableCurrency : IUpgradeable, ICurrency
{
    event OnUnlockHandler? onUnlock;

    /// <summary>The player holds a copy.</summary>
    bool isOwned { get; }

    /// <summary>The player held a copy once; the card works from then on.</summary>
    bool isUnlocked { get; }

    int currentLevel { get; }

    IModifierData modifierData { get; }
}

/// <summary>A card: it works for the economy from the moment at which the player first gets a copy.</summary>
public class UpgradeableCurrency : Currency, IUpgradeableCurrency, IModifier
{
    private readonly UpgradeableCurrencyData _upgradeableCurrencyData;
    private readonly UpgradeableCurrencySavedData _upgradeableCurrencySavedData;
    private readonly IActionManager actionManager;
    private readonly ITimerService timerService;
    private readonly IUpgradeableCurrencyManager currencyManager;

    /// <summary>
    /// Constructing a card has a side effect: it registers with the given economy. The base
    /// receives the same saved data object that is kept here, so amount, level and unlocked flag
    /// stay together.
    /// </summary>
    public UpgradeableCurrency(UpgradeableCurrencyParameters parameters)
        : base(new CurrencyParameters(parameters.currencyData, parameters.currencySavedData))
    {
        _upgradeableCurrencyData = parameters.currencyData;
        _upgradeableCurrencySavedData = parameters.currencySavedData;
        actionManager = parameters.actionManager;
        timerService = parameters.timerService;
        currencyManager = parameters.currencyManager;
        // The level is passed as a function, not a number, so that a later read sees the level
        // after an upgrade.
        modifierData = new BoundModifiers(_upgradeableCurrencyData.modifierDatas, () => currentLevel);
        // Comes last because ApplyModifiers needs modifierData. A card that is still locked
        // registers too, and leaves values alone until it is unlocked.
        RegisterModifier(parameters.economy);
    }

    public event OnUnlockHandler? onUnlock;

    public event OnUpgradeHandler? onUpgrade;

    public UpgradeableCurrencyData upgradeableCurrencyData => _upgradeableCurrencyData;

    public UpgradeableCurrencySavedData upgradeableCurrencySavedData => _upgradeableCurrencySavedData;

    public IUpgradeableSavedData upgradeableSavedData => _upgradeableCurrencySavedData;

    /// <summary>The card's own rows, which follow its level.</summary>
    public IModifierData modifierData { get; }

    public string upgradeableId => _upgradeableCurrencyData.id;

    public int currentLevel => _upgradeableCurrencySavedData.upgradeLevel;

    /// <summary>As players count, from 1.</summary>
    public int shownLevel => currentLevel + 1;

    /// <summary>
    /// Counts price entries, not levels: 3 entries allow levels 0 to 3, which players see as 1 to
    /// 4.
    /// </summary>
    public int maxLevel => _upgradeableCurrencyData.upgradeLevelDatas.Length;

    public int totalUpgradeLevels => maxLevel;

    /// <summary>
    /// True when no price is found for the current level. With 3 entries, level 2 still has entry
    /// 2, and level 3 has none.
    /// </summary>
    public bool isMaxLevel => GetLevelUpgradeData(currentLevel) is null;

    /// <summary>
    /// Can turn false again when an upgrade spends the last copies; isUnlocked stays true then, so
    /// the card keeps working.
    /// </summary>
    public bool isOwned => Get() > 0;

    public bool isUnlocked => _upgradeableCurrencySavedData.isUnlocked;

    public override void Add(double amount)
    {
        // Must be read before the base call, since changing the saved amount can set the flag.
        var wasUnlocked = isUnlocked;
        base.Add(amount);
        TellIfUnlocked(wasUnlocked);
    }

    public override void Set(double amount)
    {
        var wasUnlocked = isUnlocked;
        base.Set(amount);
        TellIfUnlocked(wasUnlocked);
    }

    public UpgradeLevelData? GetLevelUpgradeData(int upgradeLevel) =>
        _upgradeableCurrencyData.GetUpgradeDataForLevel(upgradeLevel);

    /// <summary>How much of the currency the next level costs; -1 when it costs none of it, or when there is no next level.</summary>
    public double GetUpgradeRequirement(string requirementId)
    {
        // At the last level the list is empty and the search falls through to -1. If a currency is
        // listed twice, the first entry counts.
        var requirements = GetLevelUpgradeData(currentLevel)?.upgradeRequirements ?? [];
        return Array.Find(requirements, requirement => requirement.requirementId == requirementId)?.requiredAmount ?? -1;
    }

    /// <summary>
    /// Every requirement has to be met, each judged on its own. A level with an empty list can be
    /// upgraded for free; the last level can't be upgraded. A requirement with an amount of 0 or
    /// less throws once the check reaches it.
    /// </summary>
    public bool CanUpgrade() =>
        GetLevelUpgradeData(currentLevel) is { } next
        && Array.TrueForAll(next.upgradeRequirements, requirement => requirement.CanUpgrade(currencyManager));

    /// <summary>Pays whatever the next level costs, whether the player has it or not: ask <see cref="CanUpgrade"/> first.</summary>
    public void Upgrade()
    {
        // At the last level nothing is queued. The action reads the level again when it runs, so
        // it pays the price that applies then.
        if (!isMaxLevel)
            actionManager.QueueAction(new UpgradeAction(this, currencyManager, timerService));
    }

    /// <summary>
    /// Call it after the saved level has been raised, because the new level is read from
    /// currentLevel. Going from 2 to 3, the caller passes 2 and listeners get 2 and 3.
    /// </summary>
    public void FireUpgraded(int oldUpgradeLevel) => onUpgrade?.Invoke(this, oldUpgradeLevel, currentLevel);

    public void RegisterModifier(IEconomy economy) => economy.RegisterModifer(this);

    public void UnregisterModifier(IEconomy economy) => economy.UnregisterModifier(this);

    /// <summary>
    /// Applies the rows that affect this target and category, in their order. Each one works on the
    /// value that the previous one left, so the order of rows can matter.
    /// </summary>
    public void ApplyModifiers(IModifiable modifiable, string category, ref double value, int additionalLevels)
    {
        foreach (var modifier in modifierData.modifierDatas)
        {
            if (modifier.Affects(modifiable.modifiableData.modifiableId, category))
                ApplyModifiers(modifier, ref value, additionalLevels);
        }
    }

    /// <summary>
    /// A locked card leaves the value as it is. additionalLevels shifts the level only for this
    /// calculation: a card at level 2 with 1 additional level applies its amount for level 3, and
    /// the saved level stays 2.
    /// </summary>
    public void ApplyModifiers(ModifierData modifierDataToApply, ref double value, int additionalLevels)
    {
        if (isUnlocked)
            modifierDataToApply.Apply(currentLevel + additionalLevels, ref value);
    }

    /// <summary>
    /// Fires after the amount has changed, so listeners see the new state. Further copies leave the
    /// flag as it was and fire nothing.
    /// </summary>
    private void TellIfUnlocked(bool wasUnlocked)
    {
        if (isUnlocked != wasUnlocked)
            onUnlock?.Invoke(this);
    }
}

public readonly struct UpgradeableCurrencyParameters
{
    public readonly IActionManager actionManager;
    public readonly ITimerService timerService;
    public readonly IUpgradeableCurrencyManager currencyManager;
    public readonly IEconomy economy;
    public readonly UpgradeableCurrencyData currencyData;
    public readonly UpgradeableCurrencySavedData currencySavedData;

    /// <summary>
    /// Use this constructor to fill the struct: a default value skips it, and UpgradeableCurrency
    /// reads the data, saved data and economy right away.
    /// </summary>
    public UpgradeableCurrencyParameters(
        IActionManager actionManager,
        ITimerService timerService,
        IUpgradeableCurrencyManager currencyManager,
        IEconomy economy,
        UpgradeableCurrencyData currencyData,
        UpgradeableCurrencySavedData currencySavedData
    )
    {
        CodeStructureUtilities.EnforceNoNullParameters(actionManager, currencyManager, economy, currencyData, currencySavedData);
        this.actionManager = actionManager;
        this.timerService = timerService;
        this.currencyManager = currencyManager;
        this.economy = economy;
        this.currencyData = currencyData;
        this.currencySavedData = currencySavedData;
    }
}

public interface IUpgradeable
{
    event OnUpgradeHandler? onUpgrade;

    IUpgradeableSavedData upgradeableSavedData { get; }

    string upgradeableId { get; }

    int totalUpgradeLevels { get; }

    bool isMaxLevel { get; }

    int maxLevel { get; }

    UpgradeLevelData? GetLevelUpgradeData(int upgradeLevel);

    bool CanUpgrade();

    void Upgrade();

    void FireUpgraded(int oldUpgradeLevel);
}
