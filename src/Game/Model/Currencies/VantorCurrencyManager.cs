namespace Vantor;

public abstract class VantorCurrencyManager : IUpgradeableCurrencyManager
{
    public abstract event OnCurrencyChangedHandler? onCurrencyChanged;
    public abstract event OnCurrencyUpgradedHandler? onCurrencyUpgraded;
    public abstract void Load(IDataManager dataManager, IUserData userData, Action<ICurrencyManager>? callback);
    public abstract void Load(IDataManager dataManager, IUserData userData, IActionManager actionManager, ITimerService timerService, IEconomy economy, Action<ICurrencyManager>? callback);
    public abstract void Cleanup();
    public abstract ICurrency GetCurrency(string id);
    public abstract T GetCurrency<T>(string id) where T : ICurrency;
    public abstract ICurrency[] GetAllCurrencies();
    public abstract T[] GetAllCurrencies<T>();
    public abstract double GetCurrencyAmount(string id);
    public abstract bool HasCurrencyAmount(string id, double amount);
    public abstract void AddCurrencyAmount(string id, double amount);
    public abstract double ValidateAddCurrencyAmount(string id, double amount);
    public abstract void RemoveCurrencyAmount(string id, double amount);
    public abstract double ValidateRemoveCurrencyAmount(string id, double amount);
    public abstract void SetCurrencyAmount(string id, double amount);
    public abstract void Ascend();
    public abstract IUpgradeableCurrency GetUpgradeableCurrency(string id);
    public abstract IUpgradeableCurrency[] GetAllUpgradeableCurrencies();
}
