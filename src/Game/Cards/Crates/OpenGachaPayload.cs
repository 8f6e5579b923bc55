namespace Vantor;

public struct OpenGachaPayload(RewardResult[] rewards, RewardResult bonusReward)
{
    public RewardResult[] rewards = rewards;

    /// <summary><see cref="RewardResult.none"/> where the crate has no bonus.</summary>
    public RewardResult bonusReward = bonusReward;
}
