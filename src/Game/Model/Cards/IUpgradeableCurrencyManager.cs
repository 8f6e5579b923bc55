namespace Vantor;

public delegate void OnCurrencyUpgradedHandler(IUpgradeable upgradeable, int oldUpgradeLevel, int newUpgradeLevel);

public interface IUpgradeableCurrencyManager : ICurrencyManager
{
    event OnCurrencyUpgradedHandler? onCurrencyUpgraded;

    void Load(
        IDataManager dataManager,
        IUserData userData,
        IActionManager actionManager,
        ITimerService timerService,
        IEconomy economy,
        Action<ICurrencyManager>? callback
    );

    IUpgradeableCurrency GetUpgradeableCurrency(string id);

    IUpgradeableCurrency[] GetAllUpgradeableCurrencies();
}
