/*
 * Adds a row name to the data for bringing the schemes to a number of customers, and inherits the
 * amount check and CreateGoal.
 */
namespace Vantor;

/// <summary>A <see cref="GetCustomersForAllBusinessesGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator(
    "GetCustomersForAllBusinessesGoal",
    automap: true,
    bufferOverride: typeof(GetCustomersForAllBusinessesGoalDataBuffer)
)]
public sealed class VantorGetCustomersForAllBusinessesGoalData : GetCustomersForAllBusinessesGoalData, IVantorStaticData
{
    public VantorGetCustomersForAllBusinessesGoalData() { }

    /// <summary>
    /// The three leading arguments are strings, so a swap compiles; dataName is second here but
    /// isn't passed to the parent.
    /// </summary>
    public VantorGetCustomersForAllBusinessesGoalData(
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

    public VantorGetCustomersForAllBusinessesGoalData(VantorGetCustomersForAllBusinessesGoalData other)
        : base(other)
    {
        // The parent has nothing of its own to copy, so this is the only property that the two
        // classes add to a copy.
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorGetCustomersForAllBusinessesGoalData Create() => new();
}
