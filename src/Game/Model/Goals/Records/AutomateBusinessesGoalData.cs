/*
 * Holds the settings for AutomateBusinessesGoal and builds that goal in CreateGoal, passing itself
 * as the goal's data.
 */
namespace Vantor;

/// <summary>Automate a number of schemes.</summary>
public class AutomateBusinessesGoalData : GoalData
{
    public AutomateBusinessesGoalData() { }

    /// <summary>
    /// AtLeastOne gets the amount before the base constructor runs; the parameterless constructor
    /// doesn't go through that check.
    /// </summary>
    public AutomateBusinessesGoalData(string id, string rewardId, int targetAmount, float[] difficultyIncrement)
        : base(id, rewardId, AtLeastOne(targetAmount, "Invalid amount for AutomateBusinessesGoalData"), difficultyIncrement) { }

    public AutomateBusinessesGoalData(AutomateBusinessesGoalData other)
        : base(other) { }

    public static AutomateBusinessesGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new AutomateBusinessesGoal(season, this, goalSequenceSavedData, difficultyManager);
}
