namespace Vantor;

public sealed class BuySpecificBusinessGoal(
    ISeason season,
    BuySpecificBusinessGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<BuySpecificBusinessGoalData>(season, data, savedData, difficultyManager)
{
    private readonly IBusiness business = season.GetBusiness(data.businessId);

    protected override void Watch()
    {
        void Handle(IBusiness bought) => MeasureAgain();
        Watch(() => business.onBuyBusiness += Handle, () => business.onBuyBusiness -= Handle);
    }

    protected override double Measure() => business.businessSavedData.isPurchased ? 1 : 0;
}

/// <summary>Buy one scheme.</summary>
public class BuySpecificBusinessGoalData : GoalData
{
    public BuySpecificBusinessGoalData()
        : base(1) { }

    public BuySpecificBusinessGoalData(string id, string rewardId, string businessId, float[] difficultyIncrement)
        : base(id, rewardId, 1, difficultyIncrement)
    {
        this.businessId = businessId;
    }

    public BuySpecificBusinessGoalData(BuySpecificBusinessGoalData other)
        : base(other)
    {
        businessId = other.businessId;
    }

    [field: CSVDataProviderProperty("VantorScheme"), FlatBufferProviderProperty, GuidReference(typeof(IBusinessData))]
    public string businessId { get; } = "";

    public override IncrementMode incrementMode => IncrementMode.None;

    public static BuySpecificBusinessGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new BuySpecificBusinessGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>A <see cref="BuySpecificBusinessGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator(
    "BuySpecificBusinessGoal",
    automap: true,
    inheritanceExclusions: [nameof(amount)],
    bufferOverride: typeof(BuySpecificBusinessGoalDataBuffer)
)]
public sealed class VantorBuySpecificBusinessGoalData : BuySpecificBusinessGoalData, IVantorStaticData
{
    public VantorBuySpecificBusinessGoalData() { }

    public VantorBuySpecificBusinessGoalData(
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

    public VantorBuySpecificBusinessGoalData(VantorBuySpecificBusinessGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorBuySpecificBusinessGoalData Create() => new();
}
