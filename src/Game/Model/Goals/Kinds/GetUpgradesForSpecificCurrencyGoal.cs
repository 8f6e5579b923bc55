namespace Vantor;

public sealed class GetUpgradesForSpecificCurrencyGoal(
    ISeason season,
    GetUpgradesForSpecificCurrencyGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : MeasuringGoal<GetUpgradesForSpecificCurrencyGoalData>(season, data, savedData, difficultyManager)
{
    private readonly IUpgradeableCurrency card = CardOf(season, data);

    public int upgradeableCurrencyLevel => card.currentLevel;

    public bool isCurrencyUnlocked => card.isUnlocked;

    public override void Activate()
    {
        base.Activate();
        if (canClaim)
            TellProgress();
    }

    /// <summary>
    /// Also called for the first copy. Before it, the goal's text asks for the card; afterwards for its levels.
    /// </summary>
    protected override void Watch()
    {
        void HandleUpgrade(IUpgradeable upgraded, int oldUpgradeLevel, int newUpgradeLevel) => MeasureAgain();
        void HandleUnlock(IUpgradeableCurrency unlocked) => Progress(StartFromMeasure);
        Watch(() => card.onUpgrade += HandleUpgrade, () => card.onUpgrade -= HandleUpgrade);
        Watch(() => card.onUnlock += HandleUnlock, () => card.onUnlock -= HandleUnlock);
    }

    protected override double GetTarget() => Scale(Data.amount, card.maxLevel);

    protected override double Measure() => card.currentLevel;

    private static IUpgradeableCurrency CardOf(ISeason season, GetUpgradesForSpecificCurrencyGoalData data)
    {
        if (season.currencyManager.GetCurrency(data.currencyId) is not IUpgradeableCurrency card)
        {
            throw new ArgumentException(
                "GetUpgradesForSpecificCurrencyGoal initialised without an IUpgradeableCurrency that implements IUpgradeable."
            );
        }

        return data.amount >= 0 && data.amount <= card.totalUpgradeLevels
            ? card
            : throw new InvalidGoalTargetAmountException("Invalid target amount for GetUpgradesForSpecificCurrencyGoal.");
    }
}
