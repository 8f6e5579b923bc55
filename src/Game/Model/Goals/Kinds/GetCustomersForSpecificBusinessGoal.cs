namespace Vantor;

public sealed class GetCustomersForSpecificBusinessGoal(
    ISeason season,
    GetCustomersForSpecificBusinessGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<GetCustomersForSpecificBusinessGoalData>(season, data, savedData, difficultyManager)
{
    private readonly IBusiness business = season.HasBusiness(data.businessId)
        ? season.GetBusiness(data.businessId)
        : throw new ArgumentException("GetCustomersForSpecificBusinessGoal created with a business that isn't in the season.");

    protected override void Watch() => WatchCustomers(business);

    protected override double Measure() => business.businessSavedData.progression;
}
