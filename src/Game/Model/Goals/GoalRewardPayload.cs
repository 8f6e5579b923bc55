namespace Vantor;

/// <summary>What a goal paid.</summary>
public struct GoalRewardPayload(RewardResult[] rewards, bool isGacha)
{
    public RewardResult[] rewards = rewards;

    /// <summary>It came out of a crate.</summary>
    public bool isGacha = isGacha;
}
