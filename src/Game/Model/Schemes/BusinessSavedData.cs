/*
 * Keeps the mutable state of one scheme and the rules for changing it. Buying and later growth
 * share one path, which moves the breakpoint level and the customer count together and returns the
 * resulting position between two breakpoints. Exchange passes the same state through SavedFields
 * under fixed keys.
 */
namespace Vantor;

/// <summary>What a player has made of a scheme.</summary>
public class BusinessSavedData : SavedRecord
{
    public const string IS_UNLOCKED = "isUnlocked";
    public const string PROGRESSION = "progression";
    public const string IS_AUTOMATED = "isAutomated";
    public const string BREAKPOINT_LEVEL = "breakpointLevel";
    /// <summary>
    /// The key differs from the property name, startProducingTime; records are matched by the key.
    /// </summary>
    public const string START_PRODUCTION_TIME = "startProductionTime";

    public bool isUnlocked { get; private set; }

    /// <summary>The customers.</summary>
    public int progression { get; private set; }

    public bool isAutomated { get; private set; }

    /// <summary>The number of breakpoints reached.</summary>
    public int breakpointLevel { get; private set; }

    /// <summary>When the current cycle began, in UTC.</summary>
    public DateTime startProducingTime { get; private set; }

    /// <summary>
    /// Not saved by itself: the first customer is the purchase, so Ascend undoes it by zeroing
    /// progression.
    /// </summary>
    public bool isPurchased => progression > 0;

    public virtual BreakpointProgression BuyBusiness(IBreakpointSequence breakpointSequence) =>
        IncrementProgression(1, breakpointSequence);

    public virtual BreakpointProgression IncrementProgression(int value, IBreakpointSequence breakpointSequence)
    {
        // Must come before progression changes, since the level is worked out from the old count
        // plus value. With 9 customers and value 1 it asks for 10; in the other order it would ask
        // for 11.
        breakpointLevel = GetBreakpointLevelWith(value, breakpointSequence);
        progression = ProgressionWith(value);
        return GetBreakpointProgression(breakpointSequence);
    }

    /// <summary>The breakpoint level that so many more customers would reach.</summary>
    public int GetBreakpointLevelWith(int value, IBreakpointSequence breakpointSequence) =>
        breakpointSequence.GetBreakpointLevel(breakpointLevel, ProgressionWith(value));

    /// <summary>
    /// At level 0 the lower bound is asked for at index -1, so the sequence has to accept that.
    /// </summary>
    public virtual BreakpointProgression GetBreakpointProgression(IBreakpointSequence breakpointSequence) =>
        new(
            breakpointSequence.GetBreakpointProgression(breakpointLevel - 1),
            breakpointSequence.GetBreakpointProgression(breakpointLevel),
            progression
        );

    public virtual void Unlock() => isUnlocked = true;

    public virtual void Automate() => isAutomated = true;

    public virtual void BeginProduction(DateTime time) => startProducingTime = time;

    /// <summary>Back to the beginning of a season; what was unlocked stays so.</summary>
    public virtual void Ascend()
    {
        progression = 0;
        isAutomated = false;
        breakpointLevel = 0;
        startProducingTime = DateTime.UnixEpoch;
    }

    /// <summary>
    /// Each field offers its current value and takes back what SavedFields returns.
    /// </summary>
    protected override void Exchange(SavedFields fields)
    {
        isUnlocked = fields.Bool(IS_UNLOCKED, isUnlocked);
        progression = fields.Int(PROGRESSION, progression);
        isAutomated = fields.Bool(IS_AUTOMATED, isAutomated);
        breakpointLevel = fields.Int(BREAKPOINT_LEVEL, breakpointLevel);
        startProducingTime = fields.Time(START_PRODUCTION_TIME, startProducingTime);
    }

    /// <summary>
    /// Adding as long keeps the sum from wrapping to a negative: 2147483647 plus 1 stays
    /// 2147483647.
    /// </summary>
    private int ProgressionWith(int value) => (int)Math.Min((long)progression + value, int.MaxValue);
}
