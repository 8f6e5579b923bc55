namespace Vantor;

/// <summary>Everything that the player holds, and the only way to change it.</summary>
public interface ICurrencyManager
{
    event OnCurrencyChangedHandler? onCurrencyChanged;

    void Load(IDataManager dataManager, IUserData userData, Action<ICurrencyManager>? callback);

    void Cleanup();

    /// <summary>Whether the running content knows this currency or card.</summary>
    bool HasCurrency(string id);

    ICurrency GetCurrency(string id);

    T GetCurrency<T>(string id)
        where T : ICurrency;

    ICurrency[] GetAllCurrencies();

    T[] GetAllCurrencies<T>();

    double GetCurrencyAmount(string id);

    bool HasCurrencyAmount(string id, double amount);

    void AddCurrencyAmount(string id, double amount);

    double ValidateAddCurrencyAmount(string id, double amount);

    /// <summary>Takes the amount whether the player holds it or not: ask <see cref="HasCurrencyAmount"/> first.</summary>
    void RemoveCurrencyAmount(string id, double amount);

    double ValidateRemoveCurrencyAmount(string id, double amount);

    void SetCurrencyAmount(string id, double amount);

    /// <summary>Deletes what doesn't outlive a season.</summary>
    void Ascend();
}
