/*
 * Adds a row name to the automation goal's data; the amount check and CreateGoal are inherited, so
 * it yields the same kind of goal.
 */
namespace Vantor;

/// <summary>An <see cref="AutomateBusinessesGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("AutomateBusinessesGoal", automap: true, bufferOverride: typeof(AutomateBusinessesGoalDataBuffer))]
public sealed class VantorAutomateBusinessesGoalData : AutomateBusinessesGoalData, IVantorStaticData
{
    public VantorAutomateBusinessesGoalData() { }

    public VantorAutomateBusinessesGoalData(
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

    public VantorAutomateBusinessesGoalData(VantorAutomateBusinessesGoalData other)
        : base(other)
    {
        // The parent's copy constructor takes care of the rest but can't see this property.
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    /// <summary>
    /// Hides the parent's Create, which would return the plain parent type without a row name.
    /// </summary>
    public static new VantorAutomateBusinessesGoalData Create() => new();
}
