namespace Vantor;

[DataProviderGenerator]
public struct GachaSlot(GachaItem[] gachaItems)
{
    [CSVDataProviderProperty, FlatBufferProviderProperty]
    public GachaItem[] gachaItems = gachaItems;
}

public interface IGacha : IReward
{
    IGachaData gachaData { get; }
}

public interface IGachaData : IRewardData
{
    GachaSlot[] gachaSlots { get; }
}

/// <summary>One thing that a crate slot may pay, and how likely.</summary>
[DataProviderGenerator]
public struct GachaItem(string rewardId, int weight, bool allowAsRandomReward)
{
    [CSVDataProviderProperty("Reward"), FlatBufferProviderProperty, GuidReference(typeof(IRewardData))]
    public string rewardId = rewardId;

    [CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public int weight = weight;

    /// <summary>It may be paid although its card is still locked.</summary>
    [CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool allowAsRandomReward = allowAsRandomReward;

    /// <param name="reward">This item's.</param>
    public readonly bool CanPay(
        RarityCurrencyRewardData reward,
        VantorCurrencyData card,
        Predicate<VantorCurrencyData> isUnlocked
    ) => reward.CanPay(card) && (allowAsRandomReward || isUnlocked(card));
}
