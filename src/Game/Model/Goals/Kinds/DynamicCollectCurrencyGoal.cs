namespace Vantor;

/// <summary>Its target follows the income that the player has when it starts, and stays there.</summary>
public sealed class DynamicCollectCurrencyGoal : CollectCurrencyGoal, IDynamicGoal
{
    private readonly double secondsUntilComplete;

    public DynamicCollectCurrencyGoal(
        ISeason season,
        DynamicCollectCurrencyGoalData data,
        GoalSequenceSavedData savedData,
        IDifficultyManager difficultyManager
    )
        : base(season, data, savedData, difficultyManager)
    {
        if (data.secondsUntilComplete <= 0)
            throw new InvalidGoalDataException(this, "seconds must be greater than 0");

        secondsUntilComplete = data.secondsUntilComplete;
    }

    public double GenerateDynamicTargetProgression(IUserData userData)
    {
        var income = AutomatedIncome.PerSecond(Season.businesses);
        return income > 0 ? income * Scale(secondsUntilComplete, 0) : base.GetTarget();
    }

    protected override double GetTarget() =>
        goalSequenceSavedData.dynamicTargetProgression is var started and > 0 ? started : base.GetTarget();
}

/// <summary>Earn what the automated schemes bring in during a number of seconds.</summary>
public class DynamicCollectCurrencyGoalData : CollectCurrencyGoalData
{
    public DynamicCollectCurrencyGoalData() { }

    public DynamicCollectCurrencyGoalData(
        string id,
        string rewardId,
        string currencyId,
        double targetAmount,
        float[] difficultyIncrement,
        double secondsUntilComplete
    )
        : base(id, rewardId, currencyId, targetAmount, difficultyIncrement)
    {
        this.secondsUntilComplete = secondsUntilComplete;
    }

    public DynamicCollectCurrencyGoalData(DynamicCollectCurrencyGoalData other)
        : base(other)
    {
        secondsUntilComplete = other.secondsUntilComplete;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double secondsUntilComplete { get; }

    public static new DynamicCollectCurrencyGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new DynamicCollectCurrencyGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>A <see cref="DynamicCollectCurrencyGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("DynamicCollectCurrencyGoal", automap: true, bufferOverride: typeof(DynamicCollectCurrencyGoalDataBuffer))]
public sealed class VantorDynamicCollectCurrencyGoalData : DynamicCollectCurrencyGoalData, IVantorStaticData
{
    public VantorDynamicCollectCurrencyGoalData() { }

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

    public static new VantorDynamicCollectCurrencyGoalData Create() => new();
}
