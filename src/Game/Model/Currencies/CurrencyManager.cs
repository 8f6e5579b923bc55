/*
 * Owns the currencies of the loaded content, keyed by id, and changes their amounts so that
 * listeners hear of it. Load subscribes to new data and content changes, builds the lookup and
 * then calls back; Cleanup undoes this. Adding and removing pass through a Validate hook and
 * Amounts.Change, then the currency itself, then onCurrencyChanged. A switch to other content
 * first deletes the saved data bound to the old one, then makes the currencies anew.
 */
namespace Vantor;

/// <summary>
/// Raised by the manager after the change, so the currency already holds newValue; difference is
/// negative when an amount was removed.
/// </summary>
public delegate void OnCurrencyChangedHandler(ICurrency currency, double oldValue, double newValue, double difference);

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

/// <summary>Holds every currency of the loaded content.</summary>
public class CurrencyManager : ICurrencyManager
{
    /// <summary>
    /// Keeps the order in which the records were added, which GetAllCurrencies passes on to its
    /// callers.
    /// </summary>
    private readonly OrderedDictionary<string, ICurrency> currencyLookup = [];
    private IDataManager? dataManager;
    private IUserData? userData;
    /// <summary>
    /// The content that the lookup was built for; OnContentSwitch compares with it to tell a real
    /// switch from a repeat.
    /// </summary>
    private string? contentId;

    public event OnCurrencyChangedHandler? onCurrencyChanged;

    /// <summary>
    /// Call Cleanup before loading again, or the handlers stay attached to the earlier managers.
    /// The callback runs before Load returns, when the lookup is already filled.
    /// </summary>
    public virtual void Load(IDataManager dataManager, IUserData userData, Action<ICurrencyManager>? callback)
    {
        this.dataManager = dataManager;
        this.dataManager.onDataAdded += HandleDataAdded;
        this.userData = userData;
        this.userData.onContentChanged += OnContentSwitch;
        contentId = userData.contentId;
        RefreshData();
        callback?.Invoke(this);
    }

    public virtual void Cleanup()
    {
        if (dataManager is not null)
            dataManager.onDataAdded -= HandleDataAdded;
        if (userData is not null)
            userData.onContentChanged -= OnContentSwitch;
        dataManager = null;
        userData = null;
        currencyLookup.Clear();
    }

    public virtual ICurrency GetCurrency(string id) =>
        currencyLookup.TryGetValue(id, out var currency)
            ? currency
            : throw new CurrencyNotFoundException($"Currency id: {id} not found");

    /// <summary>
    /// An unknown id throws CurrencyNotFoundException, while a known id of another type fails in
    /// the cast with InvalidCastException.
    /// </summary>
    public virtual T GetCurrency<T>(string id)
        where T : ICurrency =>
        currencyLookup.TryGetValue(id, out var currency)
            ? (T)currency
            : throw new CurrencyNotFoundException($"Currency of type {typeof(T).Name} and id: {id} not found");

    public virtual ICurrency[] GetAllCurrencies() => [.. currencyLookup.Values];

    public virtual T[] GetAllCurrencies<T>() => [.. currencyLookup.Values.OfType<T>()];

    public bool HasCurrency(string id) => currencyLookup.ContainsKey(id);

    public virtual double GetCurrencyAmount(string id) => GetCurrency(id).Get();

    public virtual bool HasCurrencyAmount(string id, double amount) => GetCurrency(id).Has(amount);

    public virtual void AddCurrencyAmount(string id, double amount)
    {
        var currency = GetCurrency(id);
        var valid = Amounts.Change(ValidateAddCurrencyAmount(id, amount), id);
        var old = currency.Get();
        currency.Add(valid);
        // Passes on valid instead of new minus old, because CurrencyUpdateProvider matches pending
        // rewards by exact equality: in doubles, 0.1 + 0.2 - 0.1 isn't 0.2.
        onCurrencyChanged?.Invoke(currency, old, currency.Get(), valid);
    }

    /// <summary>
    /// Hook for subclasses to alter an amount before it is added; here it passes unchanged.
    /// </summary>
    public virtual double ValidateAddCurrencyAmount(string id, double amount) => amount;

    public virtual void RemoveCurrencyAmount(string id, double amount)
    {
        var currency = GetCurrency(id);
        var valid = Amounts.Change(ValidateRemoveCurrencyAmount(id, amount), id);
        var old = currency.Get();
        currency.Remove(valid);
        // Negated so that listeners can tell a loss from a gain: a valid amount of 5 is reported
        // as -5.
        onCurrencyChanged?.Invoke(currency, old, currency.Get(), -valid);
    }

    public virtual double ValidateRemoveCurrencyAmount(string id, double amount) => amount;

    public virtual void SetCurrencyAmount(string id, double amount)
    {
        var currency = GetCurrency(id);
        var old = currency.Get();
        currency.Set(amount);
        // Worked out from the amounts read before and after, so it tells what the currency really
        // holds. Setting skips the Validate hooks and Amounts.Change.
        onCurrencyChanged?.Invoke(currency, old, currency.Get(), currency.Get() - old);
    }

    /// <summary>
    /// Concerns each currency whose saved data names Ascension among its states, whether it is
    /// content-specific or not.
    /// </summary>
    public virtual void Ascend() => DeleteSavedData(GameStateChange.Ascension, _ => true);

    /// <summary>
    /// The player's content was set, perhaps to what it was. The currencies are made anew in any case: the economy has
    /// just forgotten all modifiers, and cards register theirs when they are made.
    /// </summary>
    protected virtual void OnContentSwitch()
    {
        // Has to happen before RefreshData, which empties the lookup that DeleteSavedData walks
        // through.
        if (userData!.contentId != contentId)
            DeleteSavedData(GameStateChange.ContentSwitch, currency => currency.currencyData.isContentSpecific);

        contentId = userData.contentId;
        RefreshData();
    }

    protected virtual void RefreshData()
    {
        // Without emptying the lookup first, AddCurrencies would skip the known ids and keep the
        // old currency objects.
        RefreshLookup();
        AddCurrencies(dataManager!.GetAllData<ICurrencyData>(), userData!);
    }

    protected virtual void RefreshLookup() => currencyLookup.Clear();

    protected virtual void HandleDataAdded(IDataManager dataManager, Type[] dataTypes, string[] ids)
    {
        // One matching type is enough to ask for the ids as currencies; ids already in the lookup
        // keep their present object.
        if (Array.Exists(dataTypes, type => type.IsAssignableTo(typeof(ICurrencyData))))
            AddCurrencies(dataManager.GetDataForIds<ICurrencyData>(ids), userData!);
    }

    /// <summary>The first record of an id stays.</summary>
    protected virtual void AddCurrencies(ICurrencyData[] currencyDatas, IUserData userData)
    {
        foreach (var currencyData in currencyDatas)
        {
            if (!currencyLookup.ContainsKey(currencyData.id))
                AddCurrency(currencyData, userData);
        }
    }

    protected virtual void AddCurrency(ICurrencyData currencyData, IUserData userData) =>
        Register(currencyData.CreateCurrency(SavedDataOf<ICurrencyData, CurrencySavedData>(currencyData, userData)));

    protected T[] GetAllData<T>() => dataManager!.GetAllData<T>();

    /// <summary>
    /// Throws if the id is already present, which is why AddCurrencies checks before it adds.
    /// </summary>
    protected void Register(ICurrency currency) => currencyLookup.Add(currency.currencyData.id, currency);

    protected TSaved SavedDataOf<TData, TSaved>(TData data, IUserData userData)
        where TData : class, IStaticData
        where TSaved : CurrencySavedData => (userData.GetSavedData<TData>(data.id, dataManager!) as TSaved)!; // the currency's parameters refuse a missing one

    private void DeleteSavedData(GameStateChange change, Func<ICurrency, bool> isConcerned)
    {
        foreach (var currency in currencyLookup.Values)
        {
            // Both conditions must hold: the saved data itself names this change, and the caller's
            // filter accepts the currency.
            if (!currency.currencySavedData.statesToDeleteSavedDataOn.HasFlag(change) || !isConcerned(currency))
                continue;

            // The mark must be set before the save is forced, since CurrencySavedData.Save removes
            // the key only while marked and then drops the mark.
            currency.currencySavedData.MarkForDeletion();
            userData!.ForceSave(userData.GetSavedDataKey<ICurrencyData>(currency.currencyData.id, dataManager!));
        }
    }
}

public class CurrencyNotFoundException(string message) : CurrencyException(message);
