namespace Vantor;

public sealed class BuySpecificBusinessGoal(
    ISeason season,
    BuySpecificBusinessGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<BuySpecificBusinessGoalData>(season, data, savedData, difficultyManager)
{
    private readonly IBusiness business = season.GetBusiness(data.businessId);

    public override bool canClaim => business.businessSavedData.isPurchased;

    protected override void Watch()
    {
        void Handle(IBusiness bought) => MeasureAgain();
        Watch(() => business.onBuyBusiness += Handle, () => business.onBuyBusiness -= Handle);
    }

    protected override double Measure() => canClaim ? 1 : 0;
}
