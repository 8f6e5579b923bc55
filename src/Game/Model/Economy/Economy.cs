/*
 * Computes what a scheme pays, how long its cycle lasts and what more customers cost, from balance
 * data, saved progress and registered modifiers. The overloads that take a scheme or its ids end
 * in one private method each for payout and speed, which works out the base number and passes it
 * by reference through ApplyModifiers, where the cache applies the matching rows. Load must run
 * first, because modifiers that name a target can register only once the cache knows that target.
 * RefreshData empties the cache, modifiers included, whenever the user's content changes.
 */
namespace Vantor;

/// <summary>The formulas of schemes, and the registry of everything that changes their numbers.</summary>
public class Economy : IEconomy
{
    /// <summary>What one cycle of a scheme pays.</summary>
    public const string CATEGORY_BUSINESS_PAYOUT = "CATEGORY_BUSINESS_PAYOUT";

    /// <summary>The seconds of one cycle of a scheme.</summary>
    public const string CATEGORY_BUSINESS_SPEED = "CATEGORY_BUSINESS_SPEED";

    /// <summary>What a scheme's customers cost.</summary>
    public const string CATEGORY_BUSINESS_PROGRESSION_COST = "CATEGORY_BUSINESS_PROGRESSION_COST";

    /// <summary>The season's power for the rewards at its end.</summary>
    public const string CATEGORY_ASCENSION_POWER = "CATEGORY_ASCENSION_POWER";

    private readonly ModifierCache modifiers = new();
    private IUserData? userData;
    private ICurrencyManager? currencyManager;

    /// <summary>
    /// Null before Load and after Cleanup; the lookups by id and RefreshData need it set.
    /// </summary>
    protected IDataManager? _dataManager { get; private set; }

    /// <summary>How the amount of one modifier is rounded for the player: not at all.</summary>
    public static double ModifierApplyRoundingStrategy(double value) => value;

    /// <summary>How the result of all modifiers is rounded: only to what a number can hold.</summary>
    public static double ModifierTotalRoundingStrategy(double value) => Amounts.Finite(value);

    /// <summary>
    /// Cleanup belongs between two calls of Load, since Load adds its handlers without removing
    /// earlier ones. The callback runs last, when the cache already holds its targets, so it can
    /// register modifiers.
    /// </summary>
    public void Load(IDataManager dataManager, IUserData userData, ICurrencyManager currencyManager, Action<IEconomy>? callback)
    {
        _dataManager = dataManager;
        _dataManager.onDataAdded += HandleDataAdded;
        this.userData = userData;
        this.userData.onContentChanged += RefreshData;
        this.currencyManager = currencyManager;
        RefreshData();
        callback?.Invoke(this);
    }

    /// <summary>
    /// Unsubscribes while the references still exist, then drops them. The null checks let it run
    /// before Load or twice in a row.
    /// </summary>
    public virtual void Cleanup()
    {
        if (_dataManager is not null)
            _dataManager.onDataAdded -= HandleDataAdded;
        if (userData is not null)
            userData.onContentChanged -= RefreshData;
        _dataManager = null;
        userData = null;
        currencyManager = null;
        modifiers.ClearCache();
    }

    /// <summary>Forgets all modifiers. Their owners register again when the next content and season load.</summary>
    public void RefreshData()
    {
        modifiers.ClearCache();
        modifiers.CreateCache(_dataManager!);
    }

    /// <summary>
    /// Throws KeyNotFoundException if a row names a target that the cache doesn't hold, so the
    /// content must be loaded first. Registering the same modifier again changes nothing.
    /// </summary>
    public void RegisterModifer(IModifier modifier) => modifiers.AddModifier(modifier);

    public void UnregisterModifier(IModifier modifier) => modifiers.RemoveModifier(modifier);

    public virtual double GetPayout(IBusiness business, bool applyModifiers) => GetPayout(business, applyModifiers, 0, null);

    /// <summary>
    /// The upgrade preview: only upgradeModifier is read additionalLevels higher, while the other
    /// modifiers keep their current level.
    /// </summary>
    public virtual double GetPayout(IBusiness business, bool applyModifiers, int additionalLevels, IModifier? upgradeModifier) =>
        GetPayout(
            business.modifiableData.modifiableId,
            business.businessBalanceData,
            business.businessSavedData,
            applyModifiers,
            additionalLevels,
            upgradeModifier
        );

    public virtual double GetPayout(string seasonId, string businessId, bool applyModifiers) =>
        GetPayout(seasonId, businessId, applyModifiers, 0, null);

    /// <summary>
    /// Works without a scheme object: the balance comes from the season's entry for the scheme, the
    /// progress from the user's saved data.
    /// </summary>
    public virtual double GetPayout(
        string seasonId,
        string businessId,
        bool applyModifiers,
        int additionalLevels,
        IModifier? upgradeModifier
    ) =>
        GetPayout(
            businessId,
            BalanceOf(seasonId, businessId),
            SavedDataOf(businessId),
            applyModifiers,
            additionalLevels,
            upgradeModifier
        );

    /// <summary>One payout comes with the scheme itself. The game pays by the rule of <see cref="VantorEconomy"/> instead.</summary>
    public virtual double GetPayout(double basePayout, int progression) => (progression + 1.0) * basePayout;

    public virtual double GetSpeed(IBusiness business, bool applyModifiers) => GetSpeed(business, applyModifiers, 0, null);

    public virtual double GetSpeed(IBusiness business, bool applyModifiers, int additionalLevels, IModifier? upgradeModifier) =>
        GetSpeed(
            business.modifiableData.modifiableId,
            business.businessBalanceData,
            business.businessSavedData,
            applyModifiers,
            additionalLevels,
            upgradeModifier
        );

    public virtual double GetSpeed(string seasonId, string businessId, bool applyModifiers) =>
        GetSpeed(seasonId, businessId, applyModifiers, 0, null);

    public virtual double GetSpeed(
        string seasonId,
        string businessId,
        bool applyModifiers,
        int additionalLevels,
        IModifier? upgradeModifier
    ) =>
        GetSpeed(
            businessId,
            BalanceOf(seasonId, businessId),
            SavedDataOf(businessId),
            applyModifiers,
            additionalLevels,
            upgradeModifier
        );

    /// <summary>
    /// The base cycle doesn't depend on progression; only modifiers or an override change it.
    /// </summary>
    public virtual double GetSpeed(double baseSpeed, int progression) => baseSpeed;

    /// <summary>
    /// Returns 0 once the breakpoints are used up. Otherwise it offers exactly the customers
    /// missing to the next breakpoint if the reserve exceeds their cost, and else counts what the
    /// reserve covers.
    /// </summary>
    public virtual int GetMaxProgression(ISeason? season, IBusiness business, bool applyModifiers)
    {
        var savedData = business.businessSavedData;
        var level = savedData.breakpointLevel;
        if (level >= business.breakpointSequence.breakpoints.Length)
            return 0;

        var reserve = currencyManager!.GetCurrencyAmount(business.businessBalanceData.progressionCurrencyId);
        var next = business.breakpointSequence.GetBreakpointProgression(level);
        var missing = next - savedData.progression;
        // The test for at least 1 comes first because the cost method throws on smaller values.
        if (missing >= 1 && reserve > GetIncrementProgressionCost(missing, business, applyModifiers))
            return missing;

        // The band is the distance between the previous breakpoint and the next, and serves as the
        // upper limit of the count. At level 0 this asks the sequence for index -1, so it must
        // have an answer for that.
        var band = next - business.breakpointSequence.GetBreakpointProgression(level - 1);
        return GetMaxProgression(reserve, band, business, applyModifiers);
    }

    /// <summary>
    /// Adds customers one by one until the total price passes the reserve; the result stays below
    /// max, so a max of 10 gives at most 9. With a base cost of 10, a coefficient of 2, none owned
    /// and no modifiers, the prices are 30, 50 and 90: a reserve of 85 covers 30 + 50 = 80 but not
    /// 170, which gives 2.
    /// </summary>
    public virtual int GetMaxProgression(double reserve, double max, IBusiness business, bool applyModifiers)
    {
        var balance = business.businessBalanceData;
        var owned = business.businessSavedData.progression;
        var affordable = 0;
        for (var cost = 0.0; affordable + 1 < max; affordable++)
        {
            cost += GetIncrementProgressionCost(balance.baseProgressionCost, balance.rampingCoefficient, owned + affordable + 1);
            // Modifiers act on the running total, not on each price, so an additive one counts
            // once per purchase. The negated comparison also ends the loop if the cost is NaN.
            if (!(ModifyCost(cost, business, applyModifiers) <= reserve))
                break;
        }

        return affordable;
    }

    public virtual double GetIncrementProgressionCost(int value, IBusiness business, bool applyModifiers) =>
        ModifyCost(
            GetIncrementProgressionCost(value, business.businessBalanceData, business.businessSavedData),
            business,
            applyModifiers
        );

    /// <summary>
    /// Sums the prices of the next customers before modifiers: with a progression of 5 and a value
    /// of 2, those of customers 6 and 7. A value below 1 throws.
    /// </summary>
    public virtual double GetIncrementProgressionCost(
        int value,
        IBusinessBalanceData businessBalanceData,
        BusinessSavedData businessSavedData
    )
    {
        if (value < 1)
            throw new InvalidBusinessProgressionException("Attempting to get the cost of an invalid progression value.");

        var cost = 0.0;
        // Stops early once the sum reaches the largest double, since further prices can't raise it
        // in a useful way and value may be large.
        for (var i = 1; i <= value && cost < double.MaxValue; i++)
        {
            cost += GetIncrementProgressionCost(
                businessBalanceData.baseProgressionCost,
                businessBalanceData.rampingCoefficient,
                businessSavedData.progression + i
            );
        }

        return Amounts.Finite(cost);
    }

    /// <param name="value">Which customer it is: the first, the second…</param>
    public virtual double GetIncrementProgressionCost(double baseProgressionCost, double rampingCoefficient, int value) =>
        Amounts.Finite(baseProgressionCost * Math.Pow(rampingCoefficient, value) + baseProgressionCost);

    public virtual double GetAscensionPower(ISeason season, bool applyModifiers) =>
        PowerOf(season, CATEGORY_ASCENSION_POWER, applyModifiers);

    /// <param name="upgradeModifier">The one modifier that counts as some levels higher than it is.</param>
    public virtual void ApplyModifiers(
        IModifiable modifiable,
        string category,
        int additionalLevels,
        IModifier? upgradeModifier,
        ref double value
    ) => ApplyModifiers(modifiable.modifiableData.modifiableId, category, additionalLevels, upgradeModifier, ref value);

    /// <summary>
    /// An unknown target, or a category without rows, leaves the value to the final rounding alone.
    /// The rows apply in the cache's order, each to the result of the one before.
    /// </summary>
    public virtual void ApplyModifiers(
        string modifiableId,
        string category,
        int additionalLevels,
        IModifier? upgradeModifier,
        ref double value
    )
    {
        modifiers.GetModifierDatasAffectingId(modifiableId, category)?.Apply(ref value, additionalLevels, upgradeModifier);
        value = ModifierTotalRoundingStrategy(value);
    }

    public virtual List<IModifier>? GetModifiersAffectingModifiable(string modifiableId) =>
        modifiers.GetModifiersAffectingId(modifiableId);

    public virtual List<IModifier>? GetModifiersAffectingModifiable(string modifiableId, string category) =>
        modifiers.GetModifiersAffectingId(modifiableId, category);

    /// <summary>
    /// Skips the batch unless at least one of its types can be a modifier target. A target that is
    /// already known is ignored by the cache, so repeated ids do no harm to its rows.
    /// </summary>
    protected virtual void HandleDataAdded(IDataManager dataManager, Type[] dataTypes, string[] ids)
    {
        if (!Array.Exists(dataTypes, type => type.IsAssignableTo(typeof(IModifiableData))))
            return;

        foreach (var target in dataManager.GetDataForIds<IModifiableData>(ids))
            modifiers.AddModifiableData(target);
    }

    /// <summary>
    /// Power has no base of its own: it starts at 0 and comes wholly from modifiers, so it is 0
    /// without them. Additive rows must therefore go first: +3 and then ×2 gives 6, while ×2 and
    /// then +3 would give 3.
    /// </summary>
    protected double PowerOf(ISeason season, string category, bool applyModifiers)
    {
        var power = 0.0;
        if (applyModifiers)
            ApplyModifiers(season, category, 0, null, ref power);
        return power;
    }

    private double GetPayout(
        string businessId,
        IBusinessBalanceData balance,
        BusinessSavedData savedData,
        bool applyModifiers,
        int additionalLevels,
        IModifier? upgradeModifier
    )
    {
        // Calls the virtual formula, so an override of it changes the payout for schemes given as
        // objects and as ids alike. The base is made finite before modifiers multiply it.
        var payout = Amounts.Finite(GetPayout(balance.basePayout, savedData.progression));
        if (applyModifiers)
            ApplyModifiers(businessId, CATEGORY_BUSINESS_PAYOUT, additionalLevels, upgradeModifier, ref payout);
        return payout;
    }

    /// <summary>
    /// Guarantees a cycle above zero to its callers. The check runs with or without modifiers, and
    /// a NaN fails it too and throws.
    /// </summary>
    private double GetSpeed(
        string businessId,
        IBusinessBalanceData balance,
        BusinessSavedData savedData,
        bool applyModifiers,
        int additionalLevels,
        IModifier? upgradeModifier
    )
    {
        var speed = GetSpeed(balance.baseSpeed, savedData.progression);
        if (applyModifiers)
            ApplyModifiers(businessId, CATEGORY_BUSINESS_SPEED, additionalLevels, upgradeModifier, ref speed);
        return speed > 0
            ? speed
            : throw new InvalidBusinessSpeedException($"Invalid business speed. Business: {businessId} with a speed of {speed}.");
    }

    /// <summary>
    /// Takes a finished sum and returns it changed by the scheme's cost modifiers at their current
    /// levels; there is no upgrade preview for costs.
    /// </summary>
    private double ModifyCost(double cost, IBusiness business, bool applyModifiers)
    {
        if (applyModifiers)
            ApplyModifiers(business, CATEGORY_BUSINESS_PROGRESSION_COST, 0, null, ref cost);
        return cost;
    }

    /// <summary>
    /// Goes from season to scheme entry to balance record, so the same scheme can have different
    /// numbers in each season. A scheme that the season doesn't list throws.
    /// </summary>
    private IBusinessBalanceData BalanceOf(string seasonId, string businessId)
    {
        var entries = _dataManager!.GetData<ISeasonData>(seasonId).businessSeasonDatas;
        var entry = Array.Find(entries, entry => entry.businessId == businessId)
            ?? throw new ArgumentNullException(
                $"Could not find Business Balance Data for Business ID: {businessId} in Season ID: {seasonId}"
            );
        return _dataManager.GetData<IBusinessBalanceData>(entry.businessBalanceId);
    }

    /// <summary>
    /// Needs Load to have run. The cast throws if the user data returns another kind of saved data
    /// for this id.
    /// </summary>
    private BusinessSavedData SavedDataOf(string businessId) =>
        (BusinessSavedData)userData!.GetSavedData<IBusinessData>(businessId, _dataManager!);
}

/// <summary>
/// Thrown by the private GetSpeed when a cycle isn't longer than zero seconds.
/// </summary>
public class InvalidBusinessSpeedException(string message) : Exception(message);
