namespace Vantor;

public interface IGacha : IReward
{
    IGachaData gachaData { get; }
}
