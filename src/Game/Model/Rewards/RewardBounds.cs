namespace Vantor;

internal static class RewardBounds
{
    /// <summary>The last guard against content whose least amount is above its greatest.</summary>
    public static void Check(IRangeRewardData data, double amount)
    {
        if (amount < data.min || amount > data.max)
        {
            throw new ArgumentOutOfRangeException(
                nameof(amount),
                "Cannot claim a reward amount that is not within the bounds of min and max"
            );
        }
    }
}

public interface IRangeRewardData : IRewardData
{
    double min { get; }

    double max { get; }
}
