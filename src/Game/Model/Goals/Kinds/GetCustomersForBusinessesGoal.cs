namespace Vantor;

public sealed class GetCustomersForBusinessesGoal(
    ISeason season,
    GetCustomersForBusinessesGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<GetCustomersForBusinessesGoalData>(season, data, savedData, difficultyManager)
{
    /// <summary>The customers that each scheme must reach.</summary>
    public double amount => Scale(Data.amount, 0);

    protected override void Watch()
    {
        foreach (var scheme in Season.businesses)
            WatchCustomers(scheme);
    }

    protected override double GetTarget() => Data.businessAmount;

    protected override double Measure() => Season.businesses.Count(scheme => scheme.businessSavedData.progression >= amount);
}
