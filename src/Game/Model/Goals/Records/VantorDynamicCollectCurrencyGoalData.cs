/*
 * Adds a row name to the dynamic currency goal's data, two levels below the plain currency goal;
 * CreateGoal comes from the nearer parent.
 */
namespace Vantor;

/// <summary>A <see cref="DynamicCollectCurrencyGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("DynamicCollectCurrencyGoal", automap: true, bufferOverride: typeof(DynamicCollectCurrencyGoalDataBuffer))]
public sealed class VantorDynamicCollectCurrencyGoalData : DynamicCollectCurrencyGoalData, IVantorStaticData
{
    public VantorDynamicCollectCurrencyGoalData() { }

    /// <summary>
    /// The amount and the duration are both doubles with the increments between them, and go up to
    /// different constructors: the duration stops at the parent, the amount goes further.
    /// </summary>
    public VantorDynamicCollectCurrencyGoalData(
        string id,
        string dataName,
        string rewardId,
        string currencyId,
        double targetAmount,
        float[] difficultyIncrement,
        double secondsUntilComplete
    )
        : base(id, rewardId, currencyId, targetAmount, difficultyIncrement, secondsUntilComplete)
    {
        this.dataName = dataName;
    }

    public VantorDynamicCollectCurrencyGoalData(VantorDynamicCollectCurrencyGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    /// <summary>
    /// Hides the Create of both ancestors, each of which returns its own type.
    /// </summary>
    public static new VantorDynamicCollectCurrencyGoalData Create() => new();
}
