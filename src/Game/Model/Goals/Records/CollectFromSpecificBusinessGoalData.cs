/*
 * Holds the scheme id and the number of cycles for CollectFromSpecificBusinessGoal, and creates
 * that goal with itself as data.
 */
namespace Vantor;

/// <summary>Collect finished cycles of one scheme.</summary>
public class CollectFromSpecificBusinessGoalData : GoalData
{
    public CollectFromSpecificBusinessGoalData() { }

    /// <summary>
    /// The amount comes before the scheme id here, whereas the rarity and currency goals take their
    /// id first. It passes through AtLeastOne before the base constructor runs.
    /// </summary>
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
        // Must be copied here, because the base constructor knows nothing of this property and the
        // copy would keep the empty default.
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
