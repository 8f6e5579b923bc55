/*
 * Holds the number of upgrades for UpgradeAnyCurrencyGoal and creates that goal with itself as
 * data.
 */
namespace Vantor;

/// <summary>Upgrade cards a number of times.</summary>
public class UpgradeAnyCurrencyGoalData : GoalData
{
    public UpgradeAnyCurrencyGoalData() { }

    /// <summary>
    /// No card id is taken because upgrades of different cards count. The amount is a double, hence
    /// AtLeastSome.
    /// </summary>
    public UpgradeAnyCurrencyGoalData(string id, string rewardId, double targetAmount, float[] difficultyIncrement)
        : base(id, rewardId, AtLeastSome(targetAmount, "Invalid target amount for goal."), difficultyIncrement) { }

    public UpgradeAnyCurrencyGoalData(UpgradeAnyCurrencyGoalData other)
        : base(other) { }

    public static UpgradeAnyCurrencyGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new UpgradeAnyCurrencyGoal(season, this, goalSequenceSavedData, difficultyManager);
}
