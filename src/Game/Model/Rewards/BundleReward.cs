namespace Vantor;

public sealed class BundleReward(BundleRewardData data) : IVantorReward, IReward
{
    public IRewardData rewardData => data;

    /// <summary>Only a claim with its time pays.</summary>
    public void Claim() { }

    /// <summary>Only a claim with its time pays.</summary>
    public void Claim(RewardPayoutHandler? onRewardsPayout) { }

    public void Claim(RewardPayoutHandler? onRewardsPayout, long timestamp) =>
        onRewardsPayout?.Invoke([.. data.rewards.Select(item => new RewardResult(item.rewardId, item.amount))]);
}
