namespace Vantor;

public sealed class SpendCurrencyGoal(
    ISeason season,
    SpendCurrencyGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<SpendCurrencyGoalData>(season, data, savedData, difficultyManager)
{
    private readonly ICurrency currency = season.currencyManager.GetCurrency(data.currencyId);

    protected override void Watch() => WatchDifference(currency, difference => Count(-difference));
}

/// <summary>Spend an amount of one currency.</summary>
public class SpendCurrencyGoalData : GoalData
{
    public SpendCurrencyGoalData() { }

    public SpendCurrencyGoalData(string id, string rewardId, string currencyId, double targetAmount, float[] difficultyIncrement)
        : base(id, rewardId, AtLeastSome(targetAmount, "Invalid target amount for goal."), difficultyIncrement)
    {
        this.currencyId = currencyId;
    }

    public SpendCurrencyGoalData(SpendCurrencyGoalData other)
        : base(other)
    {
        currencyId = other.currencyId;
    }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string currencyId { get; } = "";

    public static SpendCurrencyGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new SpendCurrencyGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>A <see cref="SpendCurrencyGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("SpendCurrencyGoal", automap: true, bufferOverride: typeof(SpendCurrencyGoalDataBuffer))]
public sealed class VantorSpendCurrencyGoalData : SpendCurrencyGoalData, IVantorStaticData
{
    public VantorSpendCurrencyGoalData() { }

    public VantorSpendCurrencyGoalData(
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

    public VantorSpendCurrencyGoalData(VantorSpendCurrencyGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorSpendCurrencyGoalData Create() => new();
}
