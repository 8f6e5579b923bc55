namespace Vantor;

public sealed class GetCustomersForAllBusinessesGoal(
    ISeason season,
    GetCustomersForAllBusinessesGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<GetCustomersForAllBusinessesGoalData>(season, data, savedData, difficultyManager)
{
    /// <summary>The customers that each scheme must reach.</summary>
    public double amount => Scale(Data.amount, 0);

    protected override void Watch()
    {
        foreach (var scheme in Season.businesses)
            WatchCustomers(scheme);
    }

    protected override double GetTarget() => Season.seasonData.businessSeasonDatas.Length;

    protected override double Measure() => Season.businesses.Count(scheme => scheme.businessSavedData.progression >= amount);
}
