/*
 * Adds a row name to the data for earning a currency; the inherited CreateGoal passes this object
 * on as the goal's data.
 */
namespace Vantor;

/// <summary>A <see cref="CollectCurrencyGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("CollectCurrencyGoal", automap: true, bufferOverride: typeof(CollectCurrencyGoalDataBuffer))]
public sealed class VantorCollectCurrencyGoalData : CollectCurrencyGoalData, IVantorStaticData
{
    public VantorCollectCurrencyGoalData() { }

    /// <summary>
    /// The row name stays in this class, and the other arguments go to the parent, which puts the
    /// amount through AtLeastSome.
    /// </summary>
    public VantorCollectCurrencyGoalData(
        string id,
        string dataName,
        string rewardId,
        string currencyId,
        double targetAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, currencyId, targetAmount, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorCollectCurrencyGoalData(VantorCollectCurrencyGoalData other)
        : base(other)
    {
        // Any property added to this class needs a line here too, or copies lose it.
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorCollectCurrencyGoalData Create() => new();
}
