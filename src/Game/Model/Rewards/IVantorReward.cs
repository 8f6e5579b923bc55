namespace Vantor;

/// <summary>A reward that reports what it pays and leaves the crediting to the caller.</summary>
public interface IVantorReward
{
    void Claim(RewardPayoutHandler? onRewardsPayout);

    /// <param name="onRewardsPayout">receives the payout</param>
    /// <param name="timestamp">seeds every random choice, so that the server comes to the same amounts</param>
    void Claim(RewardPayoutHandler? onRewardsPayout, long timestamp);
}
