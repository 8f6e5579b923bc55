namespace Vantor;

public sealed class GetTotalCustomersGoal(
    ISeason season,
    GetTotalCustomersGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<GetTotalCustomersGoalData>(season, data, savedData, difficultyManager)
{
    protected override void Watch()
    {
        foreach (var scheme in Season.businesses)
            WatchCustomers(scheme);
    }

    protected override double Measure() => Season.businesses.Sum(scheme => (double)scheme.businessSavedData.progression);
}
