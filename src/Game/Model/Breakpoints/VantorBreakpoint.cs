namespace Vantor;

/// <summary>A breakpoint whose reward tells what it pays; the action that claims it credits the amounts.</summary>
public class VantorBreakpoint(BreakpointData breakpointData, IRewardManager rewardManager)
    : Breakpoint(breakpointData, rewardManager)
{
    /// <param name="timestamp">The seed of random amounts.</param>
    /// <param name="rewardResults">What a crate was found to hold before; none lets the reward itself decide.</param>
    public void ClaimReward(
        RewardPayoutHandler? onPayout, long timestamp, ICurrencyManager currencyManager, RewardResult[]? rewardResults)
    {
        if (onPayout is not null && rewardResults is not null && GetGachaData() is not null) onPayout(rewardResults);
        else GetVantorReward().Claim(onPayout, timestamp);
    }

    /// <summary>The record of the crate that this breakpoint pays; none when it pays something else.</summary>
    public VantorGachaRewardData? GetGachaData() =>
        rewardManager.GetReward(breakpointData.rewardId).rewardData as VantorGachaRewardData;

    private IVantorReward GetVantorReward() =>
        rewardManager.GetReward(breakpointData.rewardId) as IVantorReward
        ?? throw new RewardException($"The reward {breakpointData.rewardId} of breakpoint {breakpointData.id} can't tell what it pays.");
}
