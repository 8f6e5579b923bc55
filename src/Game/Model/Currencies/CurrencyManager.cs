namespace Vantor;

/// <summary>Holds every currency of the loaded content.</summary>
public class CurrencyManager : ICurrencyManager
{
    private readonly OrderedDictionary<string, ICurrency> _currencyLookup = [];
    private IDataManager? _dataManager;
    private IUserData? _userData;
    private string? _contentId;

    public event OnCurrencyChangedHandler? onCurrencyChanged;

    public virtual void Load(IDataManager dataManager, IUserData userData, Action<ICurrencyManager>? callback)
    {
        _dataManager = dataManager;
        _dataManager.onDataAdded += HandleDataAdded;
        _userData = userData;
        _userData.onContentChanged += OnContentSwitch;
        _contentId = userData.contentId;
        RefreshData();
        callback?.Invoke(this);
    }

    public virtual void Cleanup()
    {
        if (_dataManager is not null) _dataManager.onDataAdded -= HandleDataAdded;
        if (_userData is not null) _userData.onContentChanged -= OnContentSwitch;
        _dataManager = null;
        _userData = null;
        _currencyLookup.Clear();
    }

    public virtual ICurrency GetCurrency(string id) =>
        _currencyLookup.TryGetValue(id, out var currency)
            ? currency
            : throw new CurrencyNotFoundException($"Currency id: {id} not found");

    public virtual T GetCurrency<T>(string id) where T : ICurrency =>
        _currencyLookup.TryGetValue(id, out var currency)
            ? (T)currency
            : throw new CurrencyNotFoundException($"Currency of type {typeof(T).Name} and id: {id} not found");

    public virtual ICurrency[] GetAllCurrencies() => [.. _currencyLookup.Values];

    public virtual T[] GetAllCurrencies<T>() => [.. _currencyLookup.Values.OfType<T>()];

    public bool HasCurrency(string id) => _currencyLookup.ContainsKey(id);

    public virtual double GetCurrencyAmount(string id) => GetCurrency(id).Get();

    public virtual bool HasCurrencyAmount(string id, double amount) => GetCurrency(id).Has(amount);

    public virtual void AddCurrencyAmount(string id, double amount)
    {
        var currency = GetCurrency(id);
        var valid = Amounts.Change(ValidateAddCurrencyAmount(id, amount), id);
        var old = currency.Get();
        currency.Add(valid);
        onCurrencyChanged?.Invoke(currency, old, currency.Get(), valid);
    }

    public virtual double ValidateAddCurrencyAmount(string id, double amount) => amount;

    public virtual void RemoveCurrencyAmount(string id, double amount)
    {
        var currency = GetCurrency(id);
        var valid = Amounts.Change(ValidateRemoveCurrencyAmount(id, amount), id);
        var old = currency.Get();
        currency.Remove(valid);
        onCurrencyChanged?.Invoke(currency, old, currency.Get(), -valid);
    }

    public virtual double ValidateRemoveCurrencyAmount(string id, double amount) => amount;

    public virtual void SetCurrencyAmount(string id, double amount)
    {
        var currency = GetCurrency(id);
        var old = currency.Get();
        currency.Set(amount);
        onCurrencyChanged?.Invoke(currency, old, currency.Get(), currency.Get() - old);
    }

    public virtual void Ascend() => DeleteSavedData(GameStateChange.Ascension, _ => true);

    /// <summary>
    /// The player's content was set, perhaps to what it was. The currencies are made anew in any case: the economy has
    /// just forgotten all modifiers, and cards register theirs when they are made.
    /// </summary>
    protected virtual void OnContentSwitch()
    {
        if (_userData!.contentId != _contentId)
            DeleteSavedData(GameStateChange.ContentSwitch, currency => currency.currencyData.isContentSpecific);

        _contentId = _userData.contentId;
        RefreshData();
    }

    protected virtual void RefreshData()
    {
        RefreshLookup();
        AddCurrencies(_dataManager!.GetAllData<ICurrencyData>(), _userData!);
    }

    protected virtual void RefreshLookup() => _currencyLookup.Clear();

    protected virtual void HandleDataAdded(IDataManager dataManager, Type[] dataTypes, string[] ids)
    {
        if (Array.Exists(dataTypes, type => type.IsAssignableTo(typeof(ICurrencyData))))
            AddCurrencies(dataManager.GetDataForIds<ICurrencyData>(ids), _userData!);
    }

    /// <summary>The first record of an id stays.</summary>
    protected virtual void AddCurrencies(ICurrencyData[] currencyDatas, IUserData userData)
    {
        foreach (var currencyData in currencyDatas)
        {
            if (!_currencyLookup.ContainsKey(currencyData.id)) AddCurrency(currencyData, userData);
        }
    }

    protected virtual void AddCurrency(ICurrencyData currencyData, IUserData userData) =>
        Register(currencyData.CreateCurrency(SavedDataOf<ICurrencyData, CurrencySavedData>(currencyData, userData)));

    protected T[] GetAllData<T>() => _dataManager!.GetAllData<T>();

    protected void Register(ICurrency currency) => _currencyLookup.Add(currency.currencyData.id, currency);

    protected TSaved SavedDataOf<TData, TSaved>(TData data, IUserData userData)
        where TData : class, IStaticData
        where TSaved : CurrencySavedData =>
        (userData.GetSavedData<TData>(data.id, _dataManager!) as TSaved)!; // the currency's parameters refuse a missing one

    private void DeleteSavedData(GameStateChange change, Func<ICurrency, bool> isConcerned)
    {
        foreach (var currency in _currencyLookup.Values)
        {
            if (!currency.currencySavedData.statesToDeleteSavedDataOn.HasFlag(change) || !isConcerned(currency)) continue;

            currency.currencySavedData.MarkForDeletion();
            _userData!.ForceSave(_userData.GetSavedDataKey<ICurrencyData>(currency.currencyData.id, _dataManager!));
        }
    }
}
