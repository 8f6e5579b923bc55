namespace Vantor;

public class Breakpoint(BreakpointData breakpointData, IRewardManager rewardManager) : IBreakpoint
{
    public IBreakpointData breakpointData { get; } = breakpointData;

    protected IRewardManager rewardManager { get; } = rewardManager;

    public void ClaimReward() => rewardManager.ClaimReward(breakpointData.rewardId);
}
