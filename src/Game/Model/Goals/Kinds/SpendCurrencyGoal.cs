namespace Vantor;

public sealed class SpendCurrencyGoal(
    ISeason season,
    SpendCurrencyGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<SpendCurrencyGoalData>(season, data, savedData, difficultyManager)
{
    private readonly ICurrency currency = season.currencyManager.GetCurrency(data.currencyId);

    protected override void Watch() => WatchDifference(currency, difference => Count(-difference));
}
