namespace Vantor;

public class CollectCurrencyGoal : Goal<CollectCurrencyGoalData>
{
    private readonly ICurrency currency;

    public CollectCurrencyGoal(
        ISeason season,
        CollectCurrencyGoalData data,
        GoalSequenceSavedData savedData,
        IDifficultyManager difficultyManager
    )
        : base(season, data, savedData, difficultyManager)
    {
        if (data.amount <= 0)
            throw new InvalidGoalDataException(this, "amount must be greater than 0");

        currency = season.currencyManager.GetCurrency(data.currencyId);
    }

    /// <summary>Of a huge amount, a missing part that is only rounding doesn't count.</summary>
    public override bool canClaim => normalizedProgress >= 1;

    protected override void Watch() => WatchGains(currency);
}
