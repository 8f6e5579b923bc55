/*
 * Holds the number of customers that GetCustomersForAllBusinessesGoal asks of the schemes, and
 * creates that goal with itself as data.
 */
namespace Vantor;

/// <summary>Bring every scheme to a number of customers.</summary>
public class GetCustomersForAllBusinessesGoalData : GoalData
{
    public GetCustomersForAllBusinessesGoalData() { }

    /// <summary>
    /// There is no scheme count or id to pass: the amount is the only goal-specific value, and it
    /// goes through AtLeastOne first.
    /// </summary>
    public GetCustomersForAllBusinessesGoalData(string id, string rewardId, int targetAmount, float[] difficultyIncrement)
        : base(
            id,
            rewardId,
            AtLeastOne(targetAmount, "Invalid target amount for Get CustomersForAllBusinessesGoal"),
            difficultyIncrement
        ) { }

    /// <summary>
    /// Has an empty body because this class adds no state of its own to copy.
    /// </summary>
    public GetCustomersForAllBusinessesGoalData(GetCustomersForAllBusinessesGoalData other)
        : base(other) { }

    public static GetCustomersForAllBusinessesGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new GetCustomersForAllBusinessesGoal(season, this, goalSequenceSavedData, difficultyManager);
}
