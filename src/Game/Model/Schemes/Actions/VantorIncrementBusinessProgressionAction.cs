namespace Vantor;

/// <summary>Pays for customers; the breakpoints that they reach are claimed by actions of their own.</summary>
public struct VantorIncrementBusinessProgressionAction : IIncrementableAction
{
    public string businessId;
    public long timestamp;
    public int count;
    public double currencyFinalAmount;
    public double delta;

    private readonly IBusiness _business;
    private readonly ICurrencyManager _currencyManager;
    private readonly ClaimBreakpointResponseHandler? _onBreakpointHit;
    private readonly double _cost;
    private bool _hasHitBreakpoint;

    public VantorIncrementBusinessProgressionAction(
        ITimerService timerService, IBusiness business, int value, ICurrencyManager currencyManager, IEconomy economy,
        ClaimBreakpointResponseHandler? breakpointHitHandler)
    {
        businessId = business.businessData.id;
        timestamp = timerService.GetUnixTimeStampInMilliseconds();
        count = value;
        _business = business;
        _currencyManager = currencyManager;
        _onBreakpointHit = breakpointHitHandler;
        _cost = economy.GetIncrementProgressionCost(value, business, true);
    }

    /// <summary>Whether these customers reach a breakpoint, asked before they come.</summary>
    public readonly bool WillHitBreakpoint() =>
        _business.businessSavedData.GetBreakpointLevelWith(count, _business.breakpointSequence) > _business.businessSavedData.breakpointLevel;

    public void Do()
    {
        if (_business is not VantorScheme scheme)
            throw new NotSupportedException("All IBusiness types should be of type VantorScheme");

        var currencyId = _business.businessBalanceData.progressionCurrencyId;
        _currencyManager.RemoveCurrencyAmount(currencyId, _cost);
        currencyFinalAmount = _currencyManager.GetCurrencyAmount(currencyId);
        delta = _cost;

        var savedData = _business.businessSavedData;
        var oldLevel = savedData.breakpointLevel;
        var breakpointProgression = savedData.IncrementProgression(count, _business.breakpointSequence);
        var levelsReached = savedData.breakpointLevel - oldLevel;
        _hasHitBreakpoint = levelsReached > 0;
        if (_hasHitBreakpoint) scheme.FireIncrementProgression(breakpointProgression, count, _onBreakpointHit, levelsReached);
        else scheme.FireIncrementProgression(breakpointProgression, count);
    }

    public readonly bool IsActionOfType(IAction otherAction) => otherAction is VantorIncrementBusinessProgressionAction;

    /// <summary>The entry keeps what its first customers cost: the game server counts the rest itself.</summary>
    public bool ConsolidateActions(IAction otherAction)
    {
        if (_hasHitBreakpoint || otherAction is not VantorIncrementBusinessProgressionAction other || other.businessId != businessId)
            return false;

        timestamp = other.timestamp;
        count += other.count;
        return true;
    }
}
