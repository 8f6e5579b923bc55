namespace Vantor;

public sealed class GetCustomersForSpecificBusinessGoal(
    ISeason season,
    GetCustomersForSpecificBusinessGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<GetCustomersForSpecificBusinessGoalData>(season, data, savedData, difficultyManager)
{
    private readonly IBusiness business = season.HasBusiness(data.businessId)
        ? season.GetBusiness(data.businessId)
        : throw new ArgumentException("GetCustomersForSpecificBusinessGoal created with a business that isn't in the season.");

    protected override void Watch() => WatchCustomers(business);

    protected override double Measure() => business.businessSavedData.progression;
}

/// <summary>Bring one scheme to a number of customers.</summary>
public class GetCustomersForSpecificBusinessGoalData : GoalData
{
    public GetCustomersForSpecificBusinessGoalData() { }

    public GetCustomersForSpecificBusinessGoalData(
        string id,
        string rewardId,
        int targetAmount,
        string businessId,
        float[] difficultyIncrement
    )
        : base(
            id,
            rewardId,
            AtLeastOne(targetAmount, "Invalid target amount for GetCustomersForSpecificBusinessGoal."),
            difficultyIncrement
        )
    {
        this.businessId = businessId;
    }

    public GetCustomersForSpecificBusinessGoalData(GetCustomersForSpecificBusinessGoalData other)
        : base(other)
    {
        businessId = other.businessId;
    }

    [field: CSVDataProviderProperty("VantorScheme"), FlatBufferProviderProperty, GuidReference(typeof(IBusinessData))]
    public string businessId { get; } = "";

    public static GetCustomersForSpecificBusinessGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new GetCustomersForSpecificBusinessGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>A <see cref="GetCustomersForSpecificBusinessGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator(
    "GetCustomersForSpecificBusinessGoal",
    automap: true,
    bufferOverride: typeof(GetCustomersForSpecificBusinessGoalDataBuffer)
)]
public sealed class VantorGetCustomersForSpecificBusinessGoalData : GetCustomersForSpecificBusinessGoalData, IVantorStaticData
{
    public VantorGetCustomersForSpecificBusinessGoalData() { }

    public VantorGetCustomersForSpecificBusinessGoalData(
        string id,
        string dataName,
        string rewardId,
        int targetAmount,
        string businessId,
        float[] difficultyIncrement
    )
        : base(id, rewardId, targetAmount, businessId, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorGetCustomersForSpecificBusinessGoalData(VantorGetCustomersForSpecificBusinessGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorGetCustomersForSpecificBusinessGoalData Create() => new();
}
