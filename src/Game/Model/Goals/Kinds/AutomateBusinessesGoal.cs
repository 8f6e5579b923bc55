namespace Vantor;

public sealed class AutomateBusinessesGoal(
    ISeason season,
    AutomateBusinessesGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<AutomateBusinessesGoalData>(season, data, savedData, difficultyManager)
{
    protected override void Watch()
    {
        foreach (var scheme in Season.businesses)
            WatchAutomation(scheme);
    }

    protected override double Measure() => Season.businesses.Count(scheme => scheme.businessSavedData.isAutomated);
}
