namespace Vantor;

public interface IGachaData : IRewardData
{
    GachaSlot[] gachaSlots { get; }
}
