namespace Vantor;

public interface IGoalData : IStaticData
{
    string rewardId { get; }

    double amount { get; }

    float[] difficultyIncrement { get; }

    IncrementMode incrementMode { get; }

    IGoal CreateGoal(ISeason season, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager);
}

/// <summary>What every goal record has: a target, its reward, and how the target grows with each playthrough.</summary>
[GuidReferenceable(typeof(IGoalData))]
public abstract class GoalData : IGoalData
{
    protected GoalData(double amount = 0)
    {
        id = NewId.Text();
        this.amount = amount;
    }

    protected GoalData(string id, string rewardId, double amount, float[] difficultyIncrement)
    {
        this.id = id;
        this.rewardId = rewardId;
        this.amount = amount;
        this.difficultyIncrement = difficultyIncrement;
    }

    protected GoalData(GoalData other)
        : this(NewId.Text(), other.rewardId, other.amount, other.difficultyIncrement) { }

    [field: CSVDataProviderProperty("Goal"), FlatBufferProviderProperty]
    public string id { get; }

    [field: CSVDataProviderProperty("Reward"), FlatBufferProviderProperty, GuidReference(typeof(IRewardData))]
    public string rewardId { get; } = "";

    [field: CSVDataProviderProperty(overrideFieldName: "targetAmount"), FlatBufferProviderProperty]
    public double amount { get; }

    /// <summary>Below 0 where a later round asks for less, such as upgrades, which get dearer.</summary>
    [field: CSVDataProviderProperty(atLeast: double.NegativeInfinity), FlatBufferProviderProperty]
    public float[] difficultyIncrement { get; } = [];

    public virtual IncrementMode incrementMode => IncrementMode.Additive;

    public bool isContentSpecific => false;

    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("A goal keeps its progress in its slot, not in a record of its own.");

    public abstract IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    );

    protected static int AtLeastOne(int amount, string message) =>
        amount >= 1 ? amount : throw new InvalidGoalTargetAmountException(message);

    protected static double AtLeastSome(double amount, string message) =>
        amount > 0 ? amount : throw new InvalidGoalTargetAmountException(message);
}
