/*
 * Holds two numbers for GetCustomersForBusinessesGoal: customers per scheme, kept as the base
 * amount, and how many schemes must get there.
 */
namespace Vantor;

/// <summary>Bring a number of schemes to a number of customers each.</summary>
public class GetCustomersForBusinessesGoalData : GoalData
{
    /// <summary>
    /// Shared by both checks, so the message alone doesn't tell which of the two amounts was
    /// refused.
    /// </summary>
    private const string OutOfRange = "Invalid target amount for GetCustomersForBusinessesGoal";

    public GetCustomersForBusinessesGoalData() { }

    /// <summary>
    /// With individualAmount 25 and businessAmount 3, the goal asks for three schemes with 25
    /// customers each. Both are ints, so swapping them compiles without a warning.
    /// </summary>
    public GetCustomersForBusinessesGoalData(
        string id,
        string rewardId,
        int individualAmount,
        int businessAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, AtLeastOne(individualAmount, OutOfRange), difficultyIncrement)
    {
        // Checked only after the base constructor has run, since this amount isn't passed to it.
        this.businessAmount = AtLeastOne(businessAmount, OutOfRange);
    }

    public GetCustomersForBusinessesGoalData(GetCustomersForBusinessesGoalData other)
        : base(other)
    {
        businessAmount = other.businessAmount;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public int businessAmount { get; }

    public static GetCustomersForBusinessesGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new GetCustomersForBusinessesGoal(season, this, goalSequenceSavedData, difficultyManager);
}
