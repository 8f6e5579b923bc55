namespace Vantor;

public class VantorCurrencySavedData : UpgradeableCurrencySavedData
{
    public VantorCurrencySavedData() { }

    public VantorCurrencySavedData(double amount, int upgradeLevel, bool isUnlocked)
        : base(amount, upgradeLevel, isUnlocked) { }

    public override GameStateChange statesToDeleteSavedDataOn => GameStateChange.ContentSwitch;
}
