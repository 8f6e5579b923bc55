namespace Vantor;

public class CollectCurrencyGoal : Goal<CollectCurrencyGoalData>
{
    private readonly ICurrency currency;

    public CollectCurrencyGoal(
        ISeason season,
        CollectCurrencyGoalData data,
        GoalSequenceSavedData savedData,
        IDifficultyManager difficultyManager
    )
        : base(season, data, savedData, difficultyManager)
    {
        if (data.amount <= 0)
            throw new InvalidGoalDataException(this, "amount must be greater than 0");

        currency = season.currencyManager.GetCurrency(data.currencyId);
    }

    /// <summary>Of a huge amount, a missing part that is only rounding doesn't count.</summary>
    public override bool canClaim => normalizedProgress >= 1;

    protected override void Watch() => WatchGains(currency);
}

/// <summary>Earn an amount of one currency.</summary>
public class CollectCurrencyGoalData : GoalData
{
    public CollectCurrencyGoalData() { }

    public CollectCurrencyGoalData(
        string id,
        string rewardId,
        string currencyId,
        double targetAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, AtLeastSome(targetAmount, "Invalid target amount for CollectCurrencyGoalData."), difficultyIncrement)
    {
        this.currencyId = currencyId;
    }

    public CollectCurrencyGoalData(CollectCurrencyGoalData other)
        : base(other)
    {
        currencyId = other.currencyId;
    }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string currencyId { get; } = "";

    public static CollectCurrencyGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new CollectCurrencyGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>A <see cref="CollectCurrencyGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("CollectCurrencyGoal", automap: true, bufferOverride: typeof(CollectCurrencyGoalDataBuffer))]
public sealed class VantorCollectCurrencyGoalData : CollectCurrencyGoalData, IVantorStaticData
{
    public VantorCollectCurrencyGoalData() { }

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
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorCollectCurrencyGoalData Create() => new();
}
