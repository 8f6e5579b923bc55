namespace Vantor;

public sealed class GetCustomersForAllBusinessesGoal(
    ISeason season,
    GetCustomersForAllBusinessesGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : CustomersOfEachGoal<GetCustomersForAllBusinessesGoalData>(season, data, savedData, difficultyManager)
{
    protected override double GetTarget() => Season.seasonData.businessSeasonDatas.Length;
}

/// <summary>Bring every scheme to a number of customers.</summary>
public class GetCustomersForAllBusinessesGoalData : GoalData
{
    public GetCustomersForAllBusinessesGoalData() { }

    public GetCustomersForAllBusinessesGoalData(string id, string rewardId, int targetAmount, float[] difficultyIncrement)
        : base(
            id,
            rewardId,
            AtLeastOne(targetAmount, "Invalid target amount for Get CustomersForAllBusinessesGoal"),
            difficultyIncrement
        ) { }

    public GetCustomersForAllBusinessesGoalData(GetCustomersForAllBusinessesGoalData other)
        : base(other) { }

    public static GetCustomersForAllBusinessesGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new GetCustomersForAllBusinessesGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>A <see cref="GetCustomersForAllBusinessesGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator(
    "GetCustomersForAllBusinessesGoal",
    automap: true,
    bufferOverride: typeof(GetCustomersForAllBusinessesGoalDataBuffer)
)]
public sealed class VantorGetCustomersForAllBusinessesGoalData : GetCustomersForAllBusinessesGoalData, IVantorStaticData
{
    public VantorGetCustomersForAllBusinessesGoalData() { }

    public VantorGetCustomersForAllBusinessesGoalData(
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

    public VantorGetCustomersForAllBusinessesGoalData(VantorGetCustomersForAllBusinessesGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorGetCustomersForAllBusinessesGoalData Create() => new();
}
