namespace Vantor;

public struct OpenGachaPayload(RewardResult[] rewards, RewardResult bonusReward)
{
    public RewardResult[] rewards = rewards;

    /// <summary><see cref="RewardResult.none"/> where the crate has no bonus.</summary>
    public RewardResult bonusReward = bonusReward;
}

/// <summary>Tells only that some crate was opened.</summary>
public struct OpenGachaAction : IAction
{
    public readonly bool requireImmediateSave => true;

    public readonly void Do() { }
}
