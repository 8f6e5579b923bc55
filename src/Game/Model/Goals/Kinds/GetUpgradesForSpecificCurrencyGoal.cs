namespace Vantor;

public sealed class GetUpgradesForSpecificCurrencyGoal(
    ISeason season,
    GetUpgradesForSpecificCurrencyGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<GetUpgradesForSpecificCurrencyGoalData>(season, data, savedData, difficultyManager)
{
    private readonly IUpgradeableCurrency card = CardOf(season, data);

    public int upgradeableCurrencyLevel => card.currentLevel;

    public bool isCurrencyUnlocked => card.isUnlocked;

    public override void Activate()
    {
        base.Activate();
        if (canClaim)
            TellProgress();
    }

    /// <summary>
    /// The card's first copy is news, too: until then the goal's text asks for the card, and from then on for its levels.
    /// </summary>
    protected override void Watch()
    {
        void HandleUpgrade(IUpgradeable upgraded, int oldUpgradeLevel, int newUpgradeLevel) => MeasureAgain();
        void HandleUnlock(IUpgradeableCurrency unlocked) => Progress(StartFromMeasure);
        Watch(() => card.onUpgrade += HandleUpgrade, () => card.onUpgrade -= HandleUpgrade);
        Watch(() => card.onUnlock += HandleUnlock, () => card.onUnlock -= HandleUnlock);
    }

    protected override double GetTarget() => Scale(Data.amount, card.maxLevel);

    protected override double Measure() => card.currentLevel;

    private static IUpgradeableCurrency CardOf(ISeason season, GetUpgradesForSpecificCurrencyGoalData data)
    {
        if (season.currencyManager.GetCurrency(data.currencyId) is not IUpgradeableCurrency card)
        {
            throw new ArgumentException(
                "GetUpgradesForSpecificCurrencyGoal initialised without an IUpgradeableCurrency that implements IUpgradeable."
            );
        }

        return data.amount >= 0 && data.amount <= card.totalUpgradeLevels
            ? card
            : throw new InvalidGoalTargetAmountException("Invalid target amount for GetUpgradesForSpecificCurrencyGoal.");
    }
}

/// <summary>Bring one card to a level.</summary>
public class GetUpgradesForSpecificCurrencyGoalData : GoalData
{
    public GetUpgradesForSpecificCurrencyGoalData() { }

    public GetUpgradesForSpecificCurrencyGoalData(
        string id,
        string rewardId,
        string currencyId,
        double targetAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, AtLeastSome(targetAmount, "Invalid target amount for goal."), difficultyIncrement)
    {
        this.currencyId = currencyId;
    }

    public GetUpgradesForSpecificCurrencyGoalData(GetUpgradesForSpecificCurrencyGoalData other)
        : base(other)
    {
        currencyId = other.currencyId;
    }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string currencyId { get; } = "";

    public static GetUpgradesForSpecificCurrencyGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new GetUpgradesForSpecificCurrencyGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>A <see cref="GetUpgradesForSpecificCurrencyGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator(
    "GetUpgradesForSpecificCurrencyGoal",
    automap: true,
    bufferOverride: typeof(GetUpgradesForSpecificCurrencyGoalDataBuffer)
)]
public sealed class VantorGetUpgradesForSpecificCurrencyGoalData : GetUpgradesForSpecificCurrencyGoalData, IVantorStaticData
{
    public VantorGetUpgradesForSpecificCurrencyGoalData() { }

    public VantorGetUpgradesForSpecificCurrencyGoalData(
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

    public VantorGetUpgradesForSpecificCurrencyGoalData(VantorGetUpgradesForSpecificCurrencyGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorGetUpgradesForSpecificCurrencyGoalData Create() => new();
}
