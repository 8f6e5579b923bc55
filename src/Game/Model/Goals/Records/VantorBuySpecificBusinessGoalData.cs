/*
 * Adds a row name to the data for buying one scheme, and leaves the target and the creation of the
 * goal to its parent.
 */
namespace Vantor;

/// <summary>A <see cref="BuySpecificBusinessGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator(
    "BuySpecificBusinessGoal",
    automap: true,
    inheritanceExclusions: [nameof(amount)],
    bufferOverride: typeof(BuySpecificBusinessGoalDataBuffer)
)]
public sealed class VantorBuySpecificBusinessGoalData : BuySpecificBusinessGoalData, IVantorStaticData
{
    public VantorBuySpecificBusinessGoalData() { }

    /// <summary>
    /// The four leading arguments are all strings, so a wrong order compiles; note that dataName
    /// comes between the two ids.
    /// </summary>
    public VantorBuySpecificBusinessGoalData(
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

    public VantorBuySpecificBusinessGoalData(VantorBuySpecificBusinessGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    /// <summary>
    /// Chosen by the class name at the call, not by the object, as static methods aren't virtual.
    /// </summary>
    public static new VantorBuySpecificBusinessGoalData Create() => new();
}
