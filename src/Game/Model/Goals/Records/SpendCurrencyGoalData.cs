/*
 * Holds the currency and amount for SpendCurrencyGoal, with the same fields as the data for
 * earning a currency but another goal to create.
 */
namespace Vantor;

/// <summary>Spend an amount of one currency.</summary>
public class SpendCurrencyGoalData : GoalData
{
    public SpendCurrencyGoalData() { }

    /// <summary>
    /// The first three arguments are strings, so swapping two of them compiles; only the amount is
    /// checked here.
    /// </summary>
    public SpendCurrencyGoalData(string id, string rewardId, string currencyId, double targetAmount, float[] difficultyIncrement)
        : base(id, rewardId, AtLeastSome(targetAmount, "Invalid target amount for goal."), difficultyIncrement)
    {
        this.currencyId = currencyId;
    }

    public SpendCurrencyGoalData(SpendCurrencyGoalData other)
        : base(other)
    {
        // Has to be copied by hand, as the base constructor doesn't know this property.
        currencyId = other.currencyId;
    }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string currencyId { get; } = "";

    public static SpendCurrencyGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new SpendCurrencyGoal(season, this, goalSequenceSavedData, difficultyManager);
}
