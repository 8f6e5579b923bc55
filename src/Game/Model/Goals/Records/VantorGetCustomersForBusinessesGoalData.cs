namespace Vantor;

/// <summary>A <see cref="GetCustomersForBusinessesGoalData"/> with its row name in the content sheets.</summary>
/// <remarks>Its sheet has another name for the inherited amount, so no reader of the sheet can be generated.</remarks>
[DataProviderGenerator(
    "GetCustomersForBusinessesGoal",
    automap: true,
    bufferOverride: typeof(GetCustomersForBusinessesGoalDataBuffer),
    mode: GeneratorMode.FlatBuffer
)]
public sealed class VantorGetCustomersForBusinessesGoalData : GetCustomersForBusinessesGoalData, IVantorStaticData
{
    public VantorGetCustomersForBusinessesGoalData() { }

    public VantorGetCustomersForBusinessesGoalData(
        string id,
        string dataName,
        string rewardId,
        int individualAmount,
        int businessAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, individualAmount, businessAmount, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorGetCustomersForBusinessesGoalData(VantorGetCustomersForBusinessesGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorGetCustomersForBusinessesGoalData Create() => new();
}
