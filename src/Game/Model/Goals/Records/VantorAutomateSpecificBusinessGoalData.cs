/*
 * Adds a row name to the data for automating one scheme, and inherits its fixed target of one and
 * its CreateGoal.
 */
namespace Vantor;

/// <summary>An <see cref="AutomateSpecificBusinessGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator(
    "AutomateSpecificBusinessGoal",
    automap: true,
    inheritanceExclusions: [nameof(amount)],
    bufferOverride: typeof(AutomateSpecificBusinessGoalDataBuffer)
)]
public sealed class VantorAutomateSpecificBusinessGoalData : AutomateSpecificBusinessGoalData, IVantorStaticData
{
    public VantorAutomateSpecificBusinessGoalData() { }

    /// <summary>
    /// No amount is taken, in line with the attribute's exclusion of amount: the parent passes 1 to
    /// its base.
    /// </summary>
    public VantorAutomateSpecificBusinessGoalData(
        string id,
        string dataName,
        string rewardId,
        string businessId,
        float[] difficultyIncrement
    )
        : base(id, rewardId, businessId, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorAutomateSpecificBusinessGoalData(VantorAutomateSpecificBusinessGoalData other)
        : base(other)
    {
        // A copy made through the parent's constructor alone would be without the row name.
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorAutomateSpecificBusinessGoalData Create() => new();
}
