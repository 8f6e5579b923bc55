namespace Vantor;

/// <summary>One thing that a crate slot may pay, and how likely.</summary>
[DataProviderGenerator]
public struct GachaItem(string rewardId, int weight, bool allowAsRandomReward)
{
    [CSVDataProviderProperty("Reward"), FlatBufferProviderProperty, GuidReference(typeof(IRewardData))]
    public string rewardId = rewardId;

    [CSVDataProviderProperty, FlatBufferProviderProperty]
    public int weight = weight;

    /// <summary>It may be paid although its card is still locked.</summary>
    [CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool allowAsRandomReward = allowAsRandomReward;
}
