namespace Vantor;

public sealed class UpgradeAnyCurrencyGoal(
    ISeason season,
    UpgradeAnyCurrencyGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<UpgradeAnyCurrencyGoalData>(season, data, savedData, difficultyManager)
{
    private readonly IUpgradeableCurrencyManager currencyManager = (IUpgradeableCurrencyManager)season.currencyManager;

    public override void Activate()
    {
        base.Activate();
        CompleteIfMaxed(currencyManager.GetAllUpgradeableCurrencies());
    }

    protected override void Watch()
    {
        void Handle(IUpgradeable upgraded, int oldUpgradeLevel, int newUpgradeLevel)
        {
            Count(1);
            CompleteIfMaxed(currencyManager.GetAllUpgradeableCurrencies());
        }

        Watch(() => currencyManager.onCurrencyUpgraded += Handle, () => currencyManager.onCurrencyUpgraded -= Handle);
    }
}
