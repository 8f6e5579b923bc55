/*
 * Holds the number of breakpoints for HitBreakpointsGoal and creates that goal with itself as
 * data.
 */
namespace Vantor;

/// <summary>Reach a number of breakpoints.</summary>
public class HitBreakpointsGoalData : GoalData
{
    public HitBreakpointsGoalData() { }

    /// <summary>
    /// AtLeastOne gets the amount before the base constructor; Create uses the other constructor
    /// and so bypasses this.
    /// </summary>
    public HitBreakpointsGoalData(string id, string rewardId, int targetAmount, float[] difficultyIncrement)
        : base(id, rewardId, AtLeastOne(targetAmount, "Invalid target amount for HitBreakpointsGoal."), difficultyIncrement) { }

    public HitBreakpointsGoalData(HitBreakpointsGoalData other)
        : base(other) { }

    public static HitBreakpointsGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new HitBreakpointsGoal(season, this, goalSequenceSavedData, difficultyManager);
}
