namespace Vantor;

public sealed class AutomateBusinessesGoal(
    ISeason season,
    AutomateBusinessesGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<AutomateBusinessesGoalData>(season, data, savedData, difficultyManager)
{
    protected override void Watch()
    {
        foreach (var scheme in Season.businesses)
            WatchAutomation(scheme);
    }

    protected override double Measure() => Season.businesses.Count(scheme => scheme.businessSavedData.isAutomated);
}

/// <summary>Automate a number of schemes.</summary>
public class AutomateBusinessesGoalData : GoalData
{
    public AutomateBusinessesGoalData() { }

    public AutomateBusinessesGoalData(string id, string rewardId, int targetAmount, float[] difficultyIncrement)
        : base(id, rewardId, AtLeastOne(targetAmount, "Invalid amount for AutomateBusinessesGoalData"), difficultyIncrement) { }

    public AutomateBusinessesGoalData(AutomateBusinessesGoalData other)
        : base(other) { }

    public static AutomateBusinessesGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new AutomateBusinessesGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>An <see cref="AutomateBusinessesGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("AutomateBusinessesGoal", automap: true, bufferOverride: typeof(AutomateBusinessesGoalDataBuffer))]
public sealed class VantorAutomateBusinessesGoalData : AutomateBusinessesGoalData, IVantorStaticData
{
    public VantorAutomateBusinessesGoalData() { }

    public VantorAutomateBusinessesGoalData(
        string id,
        string dataName,
        string rewardId,
        int targetAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, targetAmount, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorAutomateBusinessesGoalData(VantorAutomateBusinessesGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorAutomateBusinessesGoalData Create() => new();
}
