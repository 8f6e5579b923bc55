namespace Vantor;

public sealed class UpgradeAnyCurrencyGoal(
    ISeason season,
    UpgradeAnyCurrencyGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<UpgradeAnyCurrencyGoalData>(season, data, savedData, difficultyManager)
{
    private readonly IUpgradeableCurrencyManager currencyManager = (IUpgradeableCurrencyManager)season.currencyManager;

    public override void Activate()
    {
        base.Activate();
        CompleteWhenNothingIsLeft();
    }

    protected override void Watch()
    {
        void Handle(IUpgradeable upgraded, int oldUpgradeLevel, int newUpgradeLevel)
        {
            Count(1);
            CompleteWhenNothingIsLeft();
        }

        Watch(() => currencyManager.onCurrencyUpgraded += Handle, () => currencyManager.onCurrencyUpgraded -= Handle);
        WatchSpending(CompleteWhenNothingIsLeft);
    }

    private void CompleteWhenNothingIsLeft() => CompleteIfMaxed(currencyManager.GetAllUpgradeableCurrencies());
}

/// <summary>Upgrade cards a number of times.</summary>
public class UpgradeAnyCurrencyGoalData : GoalData
{
    public UpgradeAnyCurrencyGoalData() { }

    public UpgradeAnyCurrencyGoalData(string id, string rewardId, double targetAmount, float[] difficultyIncrement)
        : base(id, rewardId, AtLeastSome(targetAmount, "Invalid target amount for goal."), difficultyIncrement) { }

    public UpgradeAnyCurrencyGoalData(UpgradeAnyCurrencyGoalData other)
        : base(other) { }

    public static UpgradeAnyCurrencyGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new UpgradeAnyCurrencyGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>A <see cref="UpgradeAnyCurrencyGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("UpgradeAnyCurrencyGoal", automap: true, bufferOverride: typeof(UpgradeAnyCurrencyGoalDataBuffer))]
public sealed class VantorUpgradeAnyCurrencyGoalData : UpgradeAnyCurrencyGoalData, IVantorStaticData
{
    public VantorUpgradeAnyCurrencyGoalData() { }

    public VantorUpgradeAnyCurrencyGoalData(
        string id,
        string dataName,
        string rewardId,
        double targetAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, targetAmount, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorUpgradeAnyCurrencyGoalData(VantorUpgradeAnyCurrencyGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorUpgradeAnyCurrencyGoalData Create() => new();
}
