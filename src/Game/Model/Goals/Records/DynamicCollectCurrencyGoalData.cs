/*
 * Adds a duration to the currency goal's data and overrides CreateGoal, so that the same currency
 * and amount feed a DynamicCollectCurrencyGoal.
 */
namespace Vantor;

/// <summary>Earn what the automated schemes bring in during a number of seconds.</summary>
public class DynamicCollectCurrencyGoalData : CollectCurrencyGoalData
{
    public DynamicCollectCurrencyGoalData() { }

    /// <summary>
    /// The target amount is still required and goes through the parent's AtLeastSome check; the
    /// duration is stored as given.
    /// </summary>
    public DynamicCollectCurrencyGoalData(
        string id,
        string rewardId,
        string currencyId,
        double targetAmount,
        float[] difficultyIncrement,
        double secondsUntilComplete
    )
        : base(id, rewardId, currencyId, targetAmount, difficultyIncrement)
    {
        this.secondsUntilComplete = secondsUntilComplete;
    }

    public DynamicCollectCurrencyGoalData(DynamicCollectCurrencyGoalData other)
        : base(other)
    {
        secondsUntilComplete = other.secondsUntilComplete;
    }

    /// <summary>
    /// Stays 0 in objects made by the parameterless constructor.
    /// </summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double secondsUntilComplete { get; }

    /// <summary>
    /// Static methods aren't overridden, only hidden: calling Create on the parent class gives an
    /// object without a duration.
    /// </summary>
    public static new DynamicCollectCurrencyGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new DynamicCollectCurrencyGoal(season, this, goalSequenceSavedData, difficultyManager);
}
