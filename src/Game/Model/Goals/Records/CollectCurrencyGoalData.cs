/*
 * Holds the currency and amount for CollectCurrencyGoal, and is the base of
 * DynamicCollectCurrencyGoalData, which reuses its amount check and copying.
 */
namespace Vantor;

/// <summary>Earn an amount of one currency.</summary>
public class CollectCurrencyGoalData : GoalData
{
    public CollectCurrencyGoalData() { }

    /// <summary>
    /// The amount is a double, so it goes through AtLeastSome and not through AtLeastOne, which the
    /// goals with whole numbers use.
    /// </summary>
    public CollectCurrencyGoalData(
        string id,
        string rewardId,
        string currencyId,
        double targetAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, AtLeastSome(targetAmount, "Invalid target amount for CollectCurrencyGoalData."), difficultyIncrement)
    {
        this.currencyId = currencyId;
    }

    public CollectCurrencyGoalData(CollectCurrencyGoalData other)
        : base(other)
    {
        currencyId = other.currencyId;
    }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string currencyId { get; } = "";

    public static CollectCurrencyGoalData Create() => new();

    /// <summary>
    /// The dynamic subclass overrides this, so the object's runtime type decides which goal is
    /// created.
    /// </summary>
    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new CollectCurrencyGoal(season, this, goalSequenceSavedData, difficultyManager);
}
