namespace Vantor;

public interface IReward
{
    IRewardData rewardData { get; }

    void Claim();
}
