namespace Vantor;

/// <summary>A <see cref="HitBreakpointsGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("HitBreakpointsGoal", automap: true, bufferOverride: typeof(HitBreakpointsGoalDataBuffer))]
public sealed class VantorHitBreakpointsGoalData : HitBreakpointsGoalData, IVantorStaticData
{
    public VantorHitBreakpointsGoalData() { }

    public VantorHitBreakpointsGoalData(
        string id,
        string dataName,
        string rewardId,
        int targetAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, targetAmount, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorHitBreakpointsGoalData(VantorHitBreakpointsGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorHitBreakpointsGoalData Create() => new();
}
