namespace Vantor;

[DataProviderGenerator]
public struct AscensionRewardGroup(double ascendPowerRequired, string[] rewardIds)
{
    [CSVDataProviderProperty, FlatBufferProviderProperty]
    public double ascendPowerRequired = ascendPowerRequired;

    [CSVDataProviderProperty("Reward"), FlatBufferProviderProperty, GuidReference(typeof(IRewardData))]
    public string[] rewardIds = rewardIds;
}
