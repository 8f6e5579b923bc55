/*
 * Adds a row name to the rarity goal's data and leaves checking, copying of the other fields and
 * goal creation to its parent.
 */
namespace Vantor;

/// <summary>A <see cref="CollectCurrenciesOfRarityGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator(
    "CollectCurrenciesOfRarityGoal",
    automap: true,
    bufferOverride: typeof(CollectCurrenciesOfRarityGoalDataBuffer)
)]
public sealed class VantorCollectCurrenciesOfRarityGoalData : CollectCurrenciesOfRarityGoalData, IVantorStaticData
{
    public VantorCollectCurrenciesOfRarityGoalData() { }

    /// <summary>
    /// A null rarityId is turned into an empty string by the parent; dataName has no such fallback
    /// and is stored as given.
    /// </summary>
    public VantorCollectCurrenciesOfRarityGoalData(
        string id,
        string dataName,
        string rewardId,
        string rarityId,
        int targetAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, rarityId, targetAmount, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorCollectCurrenciesOfRarityGoalData(VantorCollectCurrenciesOfRarityGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    /// <summary>
    /// The object has empty names and ids of its own class and parent, with no setters to fill them
    /// later.
    /// </summary>
    public static new VantorCollectCurrenciesOfRarityGoalData Create() => new();
}
