namespace Vantor;

/// <summary>A breakpoint whose reward tells what it pays; the action that claims it credits the amounts.</summary>
public class VantorBreakpoint(BreakpointData breakpointData, IRewardManager rewardManager)
    : Breakpoint(breakpointData, rewardManager)
{
    /// <summary>The crate that this breakpoint pays; none when it pays something else.</summary>
    public VantorGachaReward? Crate => rewardManager.GetReward(breakpointData.rewardId) as VantorGachaReward;

    /// <param name="timestamp">The seed of random amounts.</param>
    /// <param name="rewardResults">
    /// What was drawn from the crate before. Without it the crate draws and credits by itself.
    /// </param>
    public void ClaimReward(
        RewardPayoutHandler? onPayout,
        long timestamp,
        ICurrencyManager currencyManager,
        RewardResult[]? rewardResults
    )
    {
        if (onPayout is not null && rewardResults is not null && Crate is not null)
            onPayout(rewardResults);
        else
            GetVantorRewardManager().ClaimReward(breakpointData.rewardId, onPayout, timestamp);
    }

    public VantorGachaRewardData? GetGachaData() => Crate?.rewardData as VantorGachaRewardData;

    private VantorRewardManager GetVantorRewardManager() =>
        rewardManager as VantorRewardManager
        ?? throw new Exception("VantorBreakpoint: rewardManager is not of type VantorRewardManager");
}
