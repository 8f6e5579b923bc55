namespace Vantor;

public sealed class GetTotalCustomersGoal(
    ISeason season,
    GetTotalCustomersGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<GetTotalCustomersGoalData>(season, data, savedData, difficultyManager)
{
    protected override void Watch()
    {
        foreach (var scheme in Season.businesses)
            WatchCustomers(scheme);
    }

    protected override double Measure() => Season.businesses.Sum(scheme => (double)scheme.businessSavedData.progression);
}

/// <summary>Serve a number of customers over all schemes.</summary>
public class GetTotalCustomersGoalData : GoalData
{
    public GetTotalCustomersGoalData() { }

    public GetTotalCustomersGoalData(string id, string rewardId, int targetAmount, float[] difficultyIncrement)
        : base(id, rewardId, AtLeastOne(targetAmount, "Invalid target amount for GetTotalCustomersGoal."), difficultyIncrement)
    { }

    public GetTotalCustomersGoalData(GetTotalCustomersGoalData other)
        : base(other) { }

    public static GetTotalCustomersGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new GetTotalCustomersGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>A <see cref="GetTotalCustomersGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("GetTotalCustomersGoal", automap: true, bufferOverride: typeof(GetTotalCustomersGoalDataBuffer))]
public sealed class VantorGetTotalCustomersGoalData : GetTotalCustomersGoalData, IVantorStaticData
{
    public VantorGetTotalCustomersGoalData() { }

    public VantorGetTotalCustomersGoalData(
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

    public VantorGetTotalCustomersGoalData(VantorGetTotalCustomersGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorGetTotalCustomersGoalData Create() => new();
}
