namespace Vantor;

/// <summary>The game's economy: only customers pay, and the card collection gives powers.</summary>
public class VantorEconomy : Economy
{
    /// <summary>The season's power for the bonus on beer.</summary>
    public const string CATEGORY_BEER_POWER = "CATEGORY_BEER_POWER";

    /// <summary>The season's power for the bonus on burnt cards.</summary>
    public const string CATEGORY_CRYSTAL_POWER = "CATEGORY_CRYSTAL_POWER";

    private CurrencyBonusData[]? currencyBonusDatas;

    public override void Cleanup()
    {
        currencyBonusDatas = null;
        base.Cleanup();
    }

    /// <summary>What one cycle pays before any modifier.</summary>
    /// <param name="progression">the customers</param>
    public override double GetPayout(double basePayout, int progression) => progression * basePayout;

    /// <summary>The currency's powers; with a rarity, those of exactly this rarity.</summary>
    public virtual CurrencyBonusData? GetBonusData(string currencyId, string? rarityId)
    {
        currencyBonusDatas ??= _dataManager!.GetAllData<CurrencyBonusData>();
        return Array.Find(currencyBonusDatas, bonus =>
            bonus.currencyId == currencyId && (string.IsNullOrEmpty(rarityId) || bonus.rarityId == rarityId)
        );
    }

    public bool HasCurrencyBonus(string currencyId, string? rarityId) => GetBonusData(currencyId, rarityId) is not null;

    /// <summary>What one cycle pays with the first customer.</summary>
    public virtual double GetInitialPayout(IBusiness business, bool applyModifiers)
    {
        var payout = GetPayout(business.businessBalanceData.basePayout, 1);
        if (applyModifiers)
            ApplyModifiers(business, CATEGORY_BUSINESS_PAYOUT, 0, null, ref payout);
        return payout;
    }

    public virtual double GetPower(string modifierCategoryId, ISeason season, bool applyModifiers, int additionalLevels) =>
        PowerOf(season, modifierCategoryId, applyModifiers);

    public virtual int GetPowerLevel(string currencyId, string modifierCategoryId, ISeason season, bool applyModifiers) =>
        GetPowerLevel(currencyId, GetPower(modifierCategoryId, season, applyModifiers, 0));

    public virtual int GetPowerLevel(string currencyId, double power) =>
        GroupsOf(currencyId, null).Count(group => group.currencyBonusPowerRequired <= power);

    public virtual double GetPowerLevelRequirement(string currencyId, int level) =>
        GroupOfLevel(GroupsOf(currencyId, null), level).currencyBonusPowerRequired;

    public double GetPowerBonus(string currencyId, string? rarityId, int level) =>
        GroupOfLevel(GroupsOf(currencyId, rarityId), level).amount;

    public PowerInfo GetCurrencyPowerInfo(
        ISeason season,
        string modifierCategoryId,
        string currencyId,
        string? rarityId,
        bool applyModifiers
    )
    {
        var power = GetPower(modifierCategoryId, season, applyModifiers, 0);
        var level = GetPowerLevel(currencyId, power);
        return new PowerInfo
        {
            power = power,
            level = level,
            currentLevelPowerBase = GetPowerLevelRequirement(currencyId, level),
            nextLevelPowerTarget = GetPowerLevelRequirement(currencyId, level + 1),
            bonus = GetPowerBonus(currencyId, rarityId, level),
            nextLevelBonus = GetPowerBonus(currencyId, rarityId, level + 1),
            rewardIdsCurrent = ["", ""],
            rewardIdsNext = ["", ""],
        };
    }

    /// <summary>Below the first group the power starts from nothing, and the first group is the next one.</summary>
    public PowerInfo GetAscensionPowerInfo(
        ISeason season,
        string modifierCategoryId,
        string ascensionRewardDataId,
        bool applyModifiers
    )
    {
        var groups = _dataManager!.GetData<AscensionRewardData>(ascensionRewardDataId).ascensionRewardGroups;
        var power = GetPower(modifierCategoryId, season, applyModifiers, 0);
        var level = groups.Count(group => group.ascendPowerRequired <= power);
        var currentRewards = level > 0 ? groups[level - 1].rewardIds : [];
        var next = groups[Math.Min(level, groups.Length - 1)];
        return new PowerInfo
        {
            power = power,
            level = level,
            currentLevelPowerBase = level > 0 ? groups[level - 1].ascendPowerRequired : 0,
            nextLevelPowerTarget = next.ascendPowerRequired,
            bonus = currentRewards.Length,
            nextLevelBonus = next.rewardIds.Length,
            rewardIdsCurrent = currentRewards,
            rewardIdsNext = next.rewardIds,
        };
    }

    protected override void HandleDataAdded(IDataManager dataManager, Type[] dataTypes, string[] ids)
    {
        base.HandleDataAdded(dataManager, dataTypes, ids);
        if (dataTypes.Contains(typeof(CurrencyBonusData)))
            currencyBonusDatas = null;
    }

    private CurrencyBonusGroup[] GroupsOf(string currencyId, string? rarityId) =>
        GetBonusData(currencyId, rarityId)?.currencyBonusGroups
        ?? throw new DataNotFoundException($"No currency bonus of currency '{currencyId}' and rarity '{rarityId}'");

    /// <summary>The last group for any level past the end, an empty one below the first.</summary>
    private static CurrencyBonusGroup GroupOfLevel(CurrencyBonusGroup[] groups, int level) =>
        Math.Min(level, groups.Length) is var existing and > 0 ? groups[existing - 1] : default;
}

/// <summary>Every formula of a scheme's money and time, and the modifiers that change them.</summary>
public interface IEconomy
{
    void Load(IDataManager dataManager, IUserData userData, ICurrencyManager currencyManager, Action<IEconomy>? callback);

    void Cleanup();

    void RegisterModifer(IModifier modifier);

    void UnregisterModifier(IModifier modifier);

    /// <summary>What one cycle of the scheme pays.</summary>
    double GetPayout(IBusiness business, bool applyModifiers);

    /// <summary>As above, with one modifier some levels higher than it is.</summary>
    double GetPayout(IBusiness business, bool applyModifiers, int additionalLevels, IModifier? upgradeModifier);

    double GetPayout(string seasonId, string businessId, bool applyModifiers);

    double GetPayout(string seasonId, string businessId, bool applyModifiers, int additionalLevels, IModifier? upgradeModifier);

    /// <summary>Seconds of one cycle of the scheme.</summary>
    double GetSpeed(IBusiness business, bool applyModifiers);

    double GetSpeed(IBusiness business, bool applyModifiers, int additionalLevels, IModifier? upgradeModifier);

    double GetSpeed(string seasonId, string businessId, bool applyModifiers);

    double GetSpeed(string seasonId, string businessId, bool applyModifiers, int additionalLevels, IModifier? upgradeModifier);

    /// <summary>How many customers the player can pay for, up to the scheme's next breakpoint.</summary>
    int GetMaxProgression(ISeason? season, IBusiness business, bool applyModifiers);

    /// <summary>The most customers below <paramref name="max"/> that the reserve pays for.</summary>
    int GetMaxProgression(double reserve, double max, IBusiness business, bool applyModifiers);

    /// <summary>What so many more customers cost.</summary>
    double GetIncrementProgressionCost(int value, IBusiness business, bool applyModifiers);

    double GetAscensionPower(ISeason season, bool applyModifiers);

    /// <summary>The modifiers that name the target; null for an unknown target.</summary>
    List<IModifier>? GetModifiersAffectingModifiable(string modifiableId);

    /// <summary>The modifiers that change this number of the target, also those that change every target's.</summary>
    List<IModifier>? GetModifiersAffectingModifiable(string modifiableId, string category);
}

/// <summary>How far a power has come towards its next level.</summary>
public struct PowerInfo
{
    public double power;
    public int level;

    /// <summary>The power at which the current level began.</summary>
    public double currentLevelPowerBase;

    /// <summary>The power at which the next level begins.</summary>
    public double nextLevelPowerTarget;

    public double bonus;
    public double nextLevelBonus;
    public string[] rewardIdsCurrent;
    public string[] rewardIdsNext;

    /// <summary>1 where no level follows.</summary>
    public readonly float progressPercentage =>
        nextLevelPowerTarget > currentLevelPowerBase
            ? (float)((power - currentLevelPowerBase) / (nextLevelPowerTarget - currentLevelPowerBase))
            : 1;

    public readonly bool isMax => power >= nextLevelPowerTarget;

    public readonly string progressDisplay => isMax ? "MAX" : $"{power}/{nextLevelPowerTarget}";
}
