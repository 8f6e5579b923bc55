/*
 * Pairs a breakpoint's static data with the call that claims its reward.
 */
namespace Vantor;

public interface IBreakpoint
{
    IBreakpointData breakpointData { get; }

    void ClaimReward();
}
