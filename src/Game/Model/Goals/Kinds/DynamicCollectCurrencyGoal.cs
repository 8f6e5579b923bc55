namespace Vantor;

/// <summary>Its target follows the income that the player has when it starts, and stays there.</summary>
public sealed class DynamicCollectCurrencyGoal(
    ISeason season, DynamicCollectCurrencyGoalData data, GoalSequenceSavedData savedData, IDifficultyManager difficultyManager)
    : CollectCurrencyGoal(season, data, savedData, difficultyManager), IDynamicGoal
{
    private readonly double secondsUntilComplete = data.secondsUntilComplete;

    public double GenerateDynamicTargetProgression(IUserData userData)
    {
        var income = Season.businesses
            .Where(scheme => scheme.businessStateType == BusinessStateType.AutoCollect)
            .Sum(scheme => scheme.payoutCurrencyPerSecond);
        return income > 0 ? income * Scale(secondsUntilComplete, 0) : base.GetTarget();
    }

    protected override double GetTarget() =>
        goalSequenceSavedData.dynamicTargetProgression is var started and > 0 ? started : base.GetTarget();
}
