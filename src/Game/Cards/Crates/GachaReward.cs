namespace Vantor;

public class GachaReward(GachaRewardData data, IActionManager actionManager) : IGacha
{
    public IRewardData rewardData => data;

    public IGachaData gachaData => data;

    public virtual void Claim() => actionManager.QueueAction(new OpenGachaAction());
}
