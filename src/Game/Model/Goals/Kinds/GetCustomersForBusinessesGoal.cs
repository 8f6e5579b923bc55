namespace Vantor;

public sealed class GetCustomersForBusinessesGoal(
    ISeason season,
    GetCustomersForBusinessesGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : CustomersOfEachGoal<GetCustomersForBusinessesGoalData>(season, data, savedData, difficultyManager)
{
    protected override double GetTarget() => Data.businessAmount;
}

/// <summary>Counts the schemes that have reached a number of customers.</summary>
public abstract class CustomersOfEachGoal<TData>(
    ISeason season,
    TData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<TData>(season, data, savedData, difficultyManager)
    where TData : IGoalData
{
    /// <summary>The customers that each scheme must reach.</summary>
    public double amount => Scale(Data.amount, 0);

    protected override void Watch()
    {
        foreach (var scheme in Season.businesses)
            WatchCustomers(scheme);
    }

    protected override double Measure() => Season.businesses.Count(scheme => scheme.businessSavedData.progression >= amount);
}

/// <summary>Bring a number of schemes to a number of customers each.</summary>
public class GetCustomersForBusinessesGoalData : GoalData
{
    private const string OutOfRange = "Invalid target amount for GetCustomersForBusinessesGoal";

    public GetCustomersForBusinessesGoalData() { }

    public GetCustomersForBusinessesGoalData(
        string id,
        string rewardId,
        int individualAmount,
        int businessAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, AtLeastOne(individualAmount, OutOfRange), difficultyIncrement)
    {
        this.businessAmount = AtLeastOne(businessAmount, OutOfRange);
    }

    public GetCustomersForBusinessesGoalData(GetCustomersForBusinessesGoalData other)
        : base(other)
    {
        businessAmount = other.businessAmount;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public int businessAmount { get; }

    public static GetCustomersForBusinessesGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new GetCustomersForBusinessesGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>A <see cref="GetCustomersForBusinessesGoalData"/> with its row name in the content sheets.</summary>
/// <remarks>Its sheet has another name for the inherited amount, so no reader of the sheet can be generated.</remarks>
[DataProviderGenerator(
    "GetCustomersForBusinessesGoal",
    automap: true,
    bufferOverride: typeof(GetCustomersForBusinessesGoalDataBuffer),
    mode: GeneratorMode.FlatBuffer
)]
public sealed class VantorGetCustomersForBusinessesGoalData : GetCustomersForBusinessesGoalData, IVantorStaticData
{
    public VantorGetCustomersForBusinessesGoalData() { }

    public VantorGetCustomersForBusinessesGoalData(
        string id,
        string dataName,
        string rewardId,
        int individualAmount,
        int businessAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, individualAmount, businessAmount, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorGetCustomersForBusinessesGoalData(VantorGetCustomersForBusinessesGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorGetCustomersForBusinessesGoalData Create() => new();
}
