namespace Vantor;

public sealed class VantorCollectCurrencyOfTypeGoal(
    ISeason season,
    VantorCollectCurrencyOfTypeGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<VantorCollectCurrencyOfTypeGoalData>(season, data, savedData, difficultyManager)
{
    private readonly VantorCurrencyManager currencyManager =
        season.currencyManager as VantorCurrencyManager
        ?? throw new Exception("Currency manager is not of type VantorCurrencyManager");

    protected override void Watch()
    {
        foreach (var card in currencyManager.GetVantorCurrenciesFiltered(Data.currencyType))
            WatchGains(currencyManager.GetCurrency(card));
    }
}
