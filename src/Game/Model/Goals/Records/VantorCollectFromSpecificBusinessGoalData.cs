/*
 * Adds a row name to the data for collecting cycles of one scheme, with goal creation inherited
 * from its parent.
 */
namespace Vantor;

/// <summary>A <see cref="CollectFromSpecificBusinessGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator(
    "CollectFromSpecificBusinessGoal",
    automap: true,
    bufferOverride: typeof(CollectFromSpecificBusinessGoalDataBuffer)
)]
public sealed class VantorCollectFromSpecificBusinessGoalData : CollectFromSpecificBusinessGoalData, IVantorStaticData
{
    public VantorCollectFromSpecificBusinessGoalData() { }

    /// <summary>
    /// Keeps the parent's order, with the amount before the scheme id, and inserts dataName after
    /// id. The parent checks the amount before dataName is stored.
    /// </summary>
    public VantorCollectFromSpecificBusinessGoalData(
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

    public VantorCollectFromSpecificBusinessGoalData(VantorCollectFromSpecificBusinessGoalData other)
        : base(other)
    {
        // Runs after the parent has copied the scheme id, and adds the one property that it
        // doesn't know.
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorCollectFromSpecificBusinessGoalData Create() => new();
}
