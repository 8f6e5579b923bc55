namespace Vantor;

public sealed class CollectCurrenciesOfRarityGoal(
    ISeason season,
    CollectCurrenciesOfRarityGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<CollectCurrenciesOfRarityGoalData>(season, data, savedData, difficultyManager)
{
    protected override void Watch()
    {
        foreach (
            var currency in Season
                .currencyManager.GetAllCurrencies()
                .Where(currency => currency.currencyData.rarityId == Data.rarityId)
        )
            WatchGains(currency);
    }
}
