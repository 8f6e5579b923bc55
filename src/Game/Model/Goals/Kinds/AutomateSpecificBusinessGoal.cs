namespace Vantor;

public sealed class AutomateSpecificBusinessGoal(
    ISeason season,
    AutomateSpecificBusinessGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<AutomateSpecificBusinessGoalData>(season, data, savedData, difficultyManager)
{
    private readonly IBusiness business = season.GetBusiness(data.businessId);

    public override bool canClaim => business.businessSavedData.isAutomated;

    protected override void Watch() => WatchAutomation(business);

    protected override double Measure() => canClaim ? 1 : 0;
}
