namespace Vantor;

/// <summary>One thing that a crate slot may pay, and how likely.</summary>
public struct GachaItem(string rewardId, int weight, bool allowAsRandomReward)
{
    public string rewardId = rewardId;
    public int weight = weight;

    /// <summary>It may be paid although its card is still locked.</summary>
    public bool allowAsRandomReward = allowAsRandomReward;
}
