namespace Vantor;

public sealed class CollectFromSpecificBusinessGoal(
    ISeason season,
    CollectFromSpecificBusinessGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<CollectFromSpecificBusinessGoalData>(season, data, savedData, difficultyManager)
{
    private readonly IBusiness business = season.GetBusiness(data.businessId);

    protected override void Watch()
    {
        void Handle(IBusiness collected, int count) => Count(count);
        Watch(() => business.onCollect += Handle, () => business.onCollect -= Handle);
    }
}
