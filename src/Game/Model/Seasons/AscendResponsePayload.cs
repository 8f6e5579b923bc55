namespace Vantor;

public struct AscendResponsePayload(RewardResult[] rewards)
{
    public RewardResult[] rewards = rewards;
}
