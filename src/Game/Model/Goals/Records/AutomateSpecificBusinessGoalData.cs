/*
 * Holds the scheme id for AutomateSpecificBusinessGoal, with a target of one because there is a
 * single scheme to automate.
 */
namespace Vantor;

/// <summary>Automate one scheme.</summary>
public class AutomateSpecificBusinessGoalData : GoalData
{
    public AutomateSpecificBusinessGoalData()
        : base(1) { }

    /// <summary>
    /// Takes no amount: the base gets a literal 1, the same as in the parameterless constructor.
    /// </summary>
    public AutomateSpecificBusinessGoalData(string id, string rewardId, string businessId, float[] difficultyIncrement)
        : base(id, rewardId, 1, difficultyIncrement)
    {
        this.businessId = businessId;
    }

    public AutomateSpecificBusinessGoalData(AutomateSpecificBusinessGoalData other)
        : base(other)
    {
        businessId = other.businessId;
    }

    [field: CSVDataProviderProperty("VantorScheme"), FlatBufferProviderProperty, GuidReference(typeof(IBusinessData))]
    public string businessId { get; } = "";

    /// <summary>
    /// Reports None even though the constructor above still hands the difficulty increments to the
    /// base.
    /// </summary>
    public override IncrementMode incrementMode => IncrementMode.None;

    public static AutomateSpecificBusinessGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new AutomateSpecificBusinessGoal(season, this, goalSequenceSavedData, difficultyManager);
}
