namespace Vantor;

/// <summary>A <see cref="GetCustomersForSpecificBusinessGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator(
    "GetCustomersForSpecificBusinessGoal",
    automap: true,
    bufferOverride: typeof(GetCustomersForSpecificBusinessGoalDataBuffer)
)]
public sealed class VantorGetCustomersForSpecificBusinessGoalData : GetCustomersForSpecificBusinessGoalData, IVantorStaticData
{
    public VantorGetCustomersForSpecificBusinessGoalData() { }

    public VantorGetCustomersForSpecificBusinessGoalData(
        string id,
        string dataName,
        string rewardId,
        int targetAmount,
        string businessId,
        float[] difficultyIncrement
    )
        : base(id, rewardId, targetAmount, businessId, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorGetCustomersForSpecificBusinessGoalData(VantorGetCustomersForSpecificBusinessGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorGetCustomersForSpecificBusinessGoalData Create() => new();
}
