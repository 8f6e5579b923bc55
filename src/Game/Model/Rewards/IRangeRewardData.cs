namespace Vantor;

public interface IRangeRewardData : IRewardData
{
    double min { get; }

    double max { get; }
}
