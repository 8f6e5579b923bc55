namespace Vantor;

public class CollectCurrencyGoal(
    ISeason season, CollectCurrencyGoalData data, GoalSequenceSavedData savedData, IDifficultyManager difficultyManager)
    : Goal<CollectCurrencyGoalData>(season, data, savedData, difficultyManager)
{
    private readonly ICurrency currency = season.currencyManager.GetCurrency(data.currencyId);

    protected override void Watch() => WatchGains(currency);
}
