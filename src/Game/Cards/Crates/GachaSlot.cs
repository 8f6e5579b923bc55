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
