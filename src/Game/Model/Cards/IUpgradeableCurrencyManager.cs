/*
 * Extends the currency manager with lookups for cards and a Load that also takes the services
 * which cards need for upgrades and modifiers.
 */
namespace Vantor;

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
