/*
 * Takes the price of new customers, raises the scheme's progression and then claims each
 * breakpoint passed on the way. Price and breakpoints are worked out when Do runs, not when the
 * action is made.
 */
namespace Vantor;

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

        var oldLevel = savedData.breakpointLevel;
        business.FireIncrementProgression(savedData.IncrementProgression(value, business.breakpointSequence), value);
        // The sequence counts from 0: going from level 2 to 4 claims entries 2 and 3, and an
        // unchanged level claims none.
        for (var level = oldLevel; level < savedData.breakpointLevel; level++)
        {
            business.breakpointSequence.GetBreakpoint(level)!.ClaimReward();
            business.FireBreakpointLevel();
        }
    }
}
