/*
 * Holds the card's currency id and the wanted level for GetUpgradesForSpecificCurrencyGoal, which
 * CreateGoal builds from it.
 */
namespace Vantor;

/// <summary>Bring one card to a level.</summary>
public class GetUpgradesForSpecificCurrencyGoalData : GoalData
{
    public GetUpgradesForSpecificCurrencyGoalData() { }

    /// <summary>
    /// The level is passed as a double and so goes through AtLeastSome. The message there is a
    /// general one that doesn't name this class.
    /// </summary>
    public GetUpgradesForSpecificCurrencyGoalData(
        string id,
        string rewardId,
        string currencyId,
        double targetAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, AtLeastSome(targetAmount, "Invalid target amount for goal."), difficultyIncrement)
    {
        this.currencyId = currencyId;
    }

    public GetUpgradesForSpecificCurrencyGoalData(GetUpgradesForSpecificCurrencyGoalData other)
        : base(other)
    {
        currencyId = other.currencyId;
    }

    /// <summary>
    /// The card is referred to as a currency: the id points to ICurrencyData, as in the goals for
    /// earning and spending.
    /// </summary>
    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string currencyId { get; } = "";

    public static GetUpgradesForSpecificCurrencyGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new GetUpgradesForSpecificCurrencyGoal(season, this, goalSequenceSavedData, difficultyManager);
}
