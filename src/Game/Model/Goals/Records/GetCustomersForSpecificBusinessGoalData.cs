/*
 * Holds the scheme id and the number of customers for GetCustomersForSpecificBusinessGoal, and
 * creates that goal with itself as data.
 */
namespace Vantor;

/// <summary>Bring one scheme to a number of customers.</summary>
public class GetCustomersForSpecificBusinessGoalData : GoalData
{
    public GetCustomersForSpecificBusinessGoalData() { }

    /// <summary>
    /// The amount goes through AtLeastOne before anything is stored, while businessId is taken as
    /// given.
    /// </summary>
    public GetCustomersForSpecificBusinessGoalData(
        string id,
        string rewardId,
        int targetAmount,
        string businessId,
        float[] difficultyIncrement
    )
        : base(
            id,
            rewardId,
            AtLeastOne(targetAmount, "Invalid target amount for GetCustomersForSpecificBusinessGoal."),
            difficultyIncrement
        )
    {
        this.businessId = businessId;
    }

    public GetCustomersForSpecificBusinessGoalData(GetCustomersForSpecificBusinessGoalData other)
        : base(other)
    {
        // Without this line a copy would lose its scheme and keep the empty default.
        businessId = other.businessId;
    }

    /// <summary>
    /// The CSV attribute is given the name VantorScheme, so this id has one name there and another
    /// in code.
    /// </summary>
    [field: CSVDataProviderProperty("VantorScheme"), FlatBufferProviderProperty, GuidReference(typeof(IBusinessData))]
    public string businessId { get; } = "";

    public static GetCustomersForSpecificBusinessGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new GetCustomersForSpecificBusinessGoal(season, this, goalSequenceSavedData, difficultyManager);
}
