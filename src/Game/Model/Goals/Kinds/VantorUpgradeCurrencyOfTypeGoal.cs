namespace Vantor;

public sealed class VantorUpgradeCurrencyOfTypeGoal(
    ISeason season,
    VantorUpgradeCurrencyOfTypeGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<VantorUpgradeCurrencyOfTypeGoalData>(season, data, savedData, difficultyManager)
{
    private readonly VantorCurrencyManager currencyManager =
        season.currencyManager as VantorCurrencyManager
        ?? throw new Exception("Currency manager is not of type VantorCurrencyManager");

    public override void Activate()
    {
        base.Activate();
        CompleteWhenNothingIsLeft();
    }

    /// <summary>No scheme card can be upgraded any more.</summary>
    public bool CheckIfAllSchemeMaxed() =>
        Array.TrueForAll(currencyManager.GetAllVantorCurrencies(), card =>
            card.currencyType != VantorCurrencyType.Scheme || card.isMaxLevel
        );

    protected override void Watch()
    {
        foreach (var id in currencyManager.GetVantorCurrenciesFiltered(Data.currencyType))
        {
            var card = currencyManager.GetVantorCurrency(id);
            Watch(() => card.onUpgrade += HandleUpgrade, () => card.onUpgrade -= HandleUpgrade);
        }
    }

    private void HandleUpgrade(IUpgradeable upgraded, int oldUpgradeLevel, int newUpgradeLevel)
    {
        if (newUpgradeLevel <= oldUpgradeLevel)
            throw new Exception("Upgraded currency level increased by a non-positive value");

        Count(newUpgradeLevel - oldUpgradeLevel);
        CompleteWhenNothingIsLeft();
    }

    /// <summary>A goal that can't be reached any more would keep the player in the season.</summary>
    private void CompleteWhenNothingIsLeft()
    {
        if (CheckIfAllSchemeMaxed())
            Count(targetProgression);
    }
}
