namespace Vantor;

public struct AscensionRewardGroup(double ascendPowerRequired, string[] rewardIds)
{
    public double ascendPowerRequired = ascendPowerRequired;
    public string[] rewardIds = rewardIds;
}
