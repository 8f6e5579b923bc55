namespace Vantor;

public sealed class CollectFromSpecificBusinessGoal(
    ISeason season,
    CollectFromSpecificBusinessGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<CollectFromSpecificBusinessGoalData>(season, data, savedData, difficultyManager)
{
    private readonly IBusiness business = season.GetBusiness(data.businessId);

    protected override void Watch()
    {
        void Handle(IBusiness collected, int count) => Count(count);
        Watch(() => business.onCollect += Handle, () => business.onCollect -= Handle);
    }
}

/// <summary>Collect finished cycles of one scheme.</summary>
public class CollectFromSpecificBusinessGoalData : GoalData
{
    public CollectFromSpecificBusinessGoalData() { }

    public CollectFromSpecificBusinessGoalData(
        string id,
        string rewardId,
        int targetAmount,
        string businessId,
        float[] difficultyIncrement
    )
        : base(
            id,
            rewardId,
            AtLeastOne(targetAmount, "Invalid target amount for CollectFromSpecificBusinessGoal."),
            difficultyIncrement
        )
    {
        this.businessId = businessId;
    }

    public CollectFromSpecificBusinessGoalData(CollectFromSpecificBusinessGoalData other)
        : base(other)
    {
        businessId = other.businessId;
    }

    [field: CSVDataProviderProperty("VantorScheme"), FlatBufferProviderProperty, GuidReference(typeof(IBusinessData))]
    public string businessId { get; } = "";

    public static CollectFromSpecificBusinessGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new CollectFromSpecificBusinessGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>A <see cref="CollectFromSpecificBusinessGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator(
    "CollectFromSpecificBusinessGoal",
    automap: true,
    bufferOverride: typeof(CollectFromSpecificBusinessGoalDataBuffer)
)]
public sealed class VantorCollectFromSpecificBusinessGoalData : CollectFromSpecificBusinessGoalData, IVantorStaticData
{
    public VantorCollectFromSpecificBusinessGoalData() { }

    public VantorCollectFromSpecificBusinessGoalData(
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

    public VantorCollectFromSpecificBusinessGoalData(VantorCollectFromSpecificBusinessGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorCollectFromSpecificBusinessGoalData Create() => new();
}
