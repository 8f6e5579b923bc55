/*
 * Sells customers of a scheme in two ways. VantorIncrementBusinessProgressionAction fixes the cost
 * when made, takes it in Do, raises the progression and hands the reached levels to the scheme
 * along with a handler; later purchases can be merged into it with ConsolidateActions.
 * IncrementBusinessProgressionAction asks for the cost in Do and claims the reached breakpoints
 * itself. Both find those breakpoints by comparing the saved breakpoint level before and after the
 * increment.
 */
namespace Vantor;

/// <summary>Pays for customers; the breakpoints that they reach are claimed by actions of their own.</summary>
public struct VantorIncrementBusinessProgressionAction : IIncrementableAction
{
    public string businessId;
    public long timestamp;
    public int count;
    public double currencyFinalAmount;
    public double delta;

    private readonly IBusiness business;
    private readonly ICurrencyManager currencyManager;
    private readonly ClaimBreakpointResponseHandler? onBreakpointHit;
    /// <summary>
    /// Priced once in the constructor, so Do charges this even if the price has changed since.
    /// </summary>
    private readonly double cost;
    /// <summary>
    /// False until Do has run; from then on it bars further merging if a breakpoint was reached.
    /// </summary>
    private bool hasHitBreakpoint;

    public VantorIncrementBusinessProgressionAction(
        ITimerService timerService,
        IBusiness business,
        int value,
        ICurrencyManager currencyManager,
        IEconomy economy,
        ClaimBreakpointResponseHandler? breakpointHitHandler
    )
    {
        businessId = business.businessData.id;
        timestamp = timerService.GetUnixTimeStampInMilliseconds();
        count = value;
        this.business = business;
        this.currencyManager = currencyManager;
        onBreakpointHit = breakpointHitHandler;
        cost = economy.GetIncrementProgressionCost(value, business, true);
    }

    /// <summary>Whether these customers reach a breakpoint, asked before they come.</summary>
    public readonly bool WillHitBreakpoint() =>
        business.businessSavedData.GetBreakpointLevelWith(count, business.breakpointSequence)
        > business.businessSavedData.breakpointLevel;

    public void Do()
    {
        // Tested before any money is taken, so a wrong type of business leaves balance and
        // progression as they were.
        if (business is not VantorScheme scheme)
            throw new NotSupportedException("All IBusiness types should be of type VantorScheme");

        var currencyId = business.businessBalanceData.progressionCurrencyId;
        currencyManager.RemoveCurrencyAmount(currencyId, cost);
        currencyFinalAmount = currencyManager.GetCurrencyAmount(currencyId);
        delta = cost;

        var savedData = business.businessSavedData;
        var oldLevel = savedData.breakpointLevel;
        var breakpointProgression = savedData.IncrementProgression(count, business.breakpointSequence);
        // One purchase can pass several breakpoints: going from level 1 to 3 gives 2, and both are
        // handed on in a single call.
        var levelsReached = savedData.breakpointLevel - oldLevel;
        hasHitBreakpoint = levelsReached > 0;
        if (hasHitBreakpoint)
            scheme.FireIncrementProgression(breakpointProgression, count, onBreakpointHit, levelsReached);
        else
            scheme.FireIncrementProgression(breakpointProgression, count);
    }

    public readonly bool IsActionOfType(IAction otherAction) => otherAction is VantorIncrementBusinessProgressionAction;

    /// <summary>The entry keeps what its first customers cost: the game server counts the rest itself.</summary>
    public bool ConsolidateActions(IAction otherAction)
    {
        // Refuses once this entry has reached a breakpoint, so customers bought after it are not
        // counted in with those before.
        if (
            hasHitBreakpoint
            || otherAction is not VantorIncrementBusinessProgressionAction other
            || other.businessId != businessId
        )
            return false;

        // Only the entry is widened here; money and progression are left to Do. Counts of 5 and 3
        // become 8, under the other action's timestamp.
        timestamp = other.timestamp;
        count += other.count;
        return true;
    }
}

/// <summary>Pays for customers, whose breakpoints credit their rewards themselves.</summary>
public struct IncrementBusinessProgressionAction(
    IBusiness business,
    int value,
    ICurrencyManager currencyManager,
    IEconomy economy,
    ITimerService timerService
) : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public readonly void Do()
    {
        var savedData = business.businessSavedData;
        currencyManager.RemoveCurrencyAmount(
            business.businessBalanceData.progressionCurrencyId,
            economy.GetIncrementProgressionCost(value, business, true)
        );

        // Has to be read before IncrementProgression raises it, or the loop would find no levels
        // to claim.
        var oldLevel = savedData.breakpointLevel;
        business.FireIncrementProgression(savedData.IncrementProgression(value, business.breakpointSequence), value);
        for (var level = oldLevel; level < savedData.breakpointLevel; level++)
        {
            business.breakpointSequence.GetBreakpoint(level)!.ClaimReward();
            business.FireBreakpointLevel();
        }
    }
}
