/*
 * Holds the customer total for GetTotalCustomersGoal and creates that goal with itself as data.
 */
namespace Vantor;

/// <summary>Serve a number of customers over all schemes.</summary>
public class GetTotalCustomersGoalData : GoalData
{
    public GetTotalCustomersGoalData() { }

    /// <summary>
    /// One amount covers the schemes together, so no scheme id or count is taken; AtLeastOne gets
    /// it before the base constructor.
    /// </summary>
    public GetTotalCustomersGoalData(string id, string rewardId, int targetAmount, float[] difficultyIncrement)
        : base(id, rewardId, AtLeastOne(targetAmount, "Invalid target amount for GetTotalCustomersGoal."), difficultyIncrement)
    { }

    public GetTotalCustomersGoalData(GetTotalCustomersGoalData other)
        : base(other) { }

    public static GetTotalCustomersGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new GetTotalCustomersGoal(season, this, goalSequenceSavedData, difficultyManager);
}
