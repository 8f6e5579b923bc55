/*
 * Holds the scheme id for BuySpecificBusinessGoal and creates that goal with itself as data and a
 * target of one.
 */
namespace Vantor;

/// <summary>Buy one scheme.</summary>
public class BuySpecificBusinessGoalData : GoalData
{
    /// <summary>
    /// Sets the target to 1 here too, so that objects from Create agree with those built from
    /// arguments.
    /// </summary>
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
        // The base constructor can't know this property, so whatever is added to this class needs
        // its own line here.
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
