namespace Vantor;

/// <summary>Its target follows the income that the player has when it starts, and stays there.</summary>
public sealed class DynamicCollectCurrencyGoal : CollectCurrencyGoal, IDynamicGoal
{
    private readonly double secondsUntilComplete;

    public DynamicCollectCurrencyGoal(
        ISeason season,
        DynamicCollectCurrencyGoalData data,
        GoalSequenceSavedData savedData,
        IDifficultyManager difficultyManager
    )
        : base(season, data, savedData, difficultyManager)
    {
        if (data.secondsUntilComplete <= 0)
            throw new InvalidGoalDataException(this, "seconds must be greater than 0");

        secondsUntilComplete = data.secondsUntilComplete;
    }

    public double GenerateDynamicTargetProgression(IUserData userData)
    {
        var income = Season
            .businesses.Where(scheme => scheme.businessStateType == BusinessStateType.AutoCollect)
            .Sum(scheme => scheme.payoutCurrencyPerSecond);
        return income > 0 ? income * Scale(secondsUntilComplete, 0) : base.GetTarget();
    }

    protected override double GetTarget() =>
        goalSequenceSavedData.dynamicTargetProgression is var started and > 0 ? started : base.GetTarget();
}
