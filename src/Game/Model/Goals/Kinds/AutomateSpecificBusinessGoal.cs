namespace Vantor;

public sealed class AutomateSpecificBusinessGoal(
    ISeason season,
    AutomateSpecificBusinessGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<AutomateSpecificBusinessGoalData>(season, data, savedData, difficultyManager)
{
    private readonly IBusiness business = season.GetBusiness(data.businessId);

    protected override void Watch() => WatchAutomation(business);

    protected override double Measure() => business.businessSavedData.isAutomated ? 1 : 0;
}

/// <summary>Automate one scheme.</summary>
public class AutomateSpecificBusinessGoalData : GoalData
{
    public AutomateSpecificBusinessGoalData()
        : base(1) { }

    public AutomateSpecificBusinessGoalData(string id, string rewardId, string businessId, float[] difficultyIncrement)
        : base(id, rewardId, 1, difficultyIncrement)
    {
        this.businessId = businessId;
    }

    public AutomateSpecificBusinessGoalData(AutomateSpecificBusinessGoalData other)
        : base(other)
    {
        businessId = other.businessId;
    }

    [field: CSVDataProviderProperty("VantorScheme"), FlatBufferProviderProperty, GuidReference(typeof(IBusinessData))]
    public string businessId { get; } = "";

    public override IncrementMode incrementMode => IncrementMode.None;

    public static AutomateSpecificBusinessGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new AutomateSpecificBusinessGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>An <see cref="AutomateSpecificBusinessGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator(
    "AutomateSpecificBusinessGoal",
    automap: true,
    inheritanceExclusions: [nameof(amount)],
    bufferOverride: typeof(AutomateSpecificBusinessGoalDataBuffer)
)]
public sealed class VantorAutomateSpecificBusinessGoalData : AutomateSpecificBusinessGoalData, IVantorStaticData
{
    public VantorAutomateSpecificBusinessGoalData() { }

    public VantorAutomateSpecificBusinessGoalData(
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

    public VantorAutomateSpecificBusinessGoalData(VantorAutomateSpecificBusinessGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorAutomateSpecificBusinessGoalData Create() => new();
}
