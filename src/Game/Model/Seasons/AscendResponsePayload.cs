namespace Vantor;

public delegate void OnAscendResponseHandler(AscendResponsePayload payload);

public struct AscendResponsePayload(RewardResult[] rewards)
{
    public RewardResult[] rewards = rewards;
}
