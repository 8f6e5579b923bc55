namespace Vantor;

/// <summary>A <see cref="GetTotalCustomersGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("GetTotalCustomersGoal", automap: true, bufferOverride: typeof(GetTotalCustomersGoalDataBuffer))]
public sealed class VantorGetTotalCustomersGoalData : GetTotalCustomersGoalData, IVantorStaticData
{
    public VantorGetTotalCustomersGoalData() { }

    public VantorGetTotalCustomersGoalData(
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

    public VantorGetTotalCustomersGoalData(VantorGetTotalCustomersGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorGetTotalCustomersGoalData Create() => new();
}
