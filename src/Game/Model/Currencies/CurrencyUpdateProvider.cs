namespace Vantor;

/// <summary>
/// Keeps the amounts on screen in step with the real ones. Where a reward flies to its number, the number waits for it:
/// open a pending amount before the reward is paid, and remove it when the reward has arrived.
/// </summary>
public class CurrencyUpdateProvider
{
    private readonly OrderedDictionary<string, CurrencyConnector> currencyLookup = [];
    private readonly Dictionary<string, PendingAmounts> pendingLookup = [];
    private ICurrencyManager? currencyManager;

    public void Connect(ICurrencyManager currencyManager)
    {
        Cleanup();
        this.currencyManager = currencyManager;
        this.currencyManager.onCurrencyChanged += OnCurrencyChanged;
    }

    public void Cleanup()
    {
        if (currencyManager is not null)
            currencyManager.onCurrencyChanged -= OnCurrencyChanged;
        currencyManager = null;
        currencyLookup.Clear();
        pendingLookup.Clear();
    }

    public void AddCurrency(ICurrency currency) =>
        currencyLookup.TryAdd(currency.currencyData.id, new CurrencyConnector(currency));

    public void AddCurrencies(ICurrency[] currencies)
    {
        foreach (var currency in currencies)
            AddCurrency(currency);
    }

    public CurrencyConnector GetCurrencyConnector(string id) =>
        currencyLookup.TryGetValue(id, out var connector)
            ? connector
            : throw new CurrencyNotFoundException($"CurrencyUpdateProvider: currency id: {id} not found");

    /// <summary>Shows every amount as it is, but for the rewards that are still flying.</summary>
    public void ForceCurrenciesUpdate()
    {
        foreach (var pending in pendingLookup.Values)
            pending.ReleaseOrphans();
        foreach (var currencyId in currencyLookup.Keys.ToArray())
            Show(currencyId);
    }

    public void OnCurrencyChanged(ICurrency currency, double oldAmount, double newAmount, double difference)
    {
        var id = currency.currencyData.id;
        if (!pendingLookup.TryGetValue(id, out var pending) || !pending.HoldBack(difference))
            Show(id);
    }

    /// <summary>Whether a pending amount waits for exactly this change.</summary>
    public bool CheckIfDelayedAmount(string currencyId, double difference) =>
        pendingLookup.TryGetValue(currencyId, out var pending) && pending.IsAwaited(difference);

    public void SynchronizeCurrency(string currencyId, double difference) =>
        GetCurrencyConnector(currencyId).ApplyDiff(difference);

    /// <summary>The next change by this amount stays out of sight until the returned event is removed.</summary>
    public string AddCurrencyModifierEvent(string currencyId, double amount)
    {
        if (!pendingLookup.TryGetValue(currencyId, out var pending))
            pendingLookup.Add(currencyId, pending = new PendingAmounts());
        return pending.Add(amount);
    }

    /// <summary>The reward has arrived: its amount shows.</summary>
    public void RemoveCurrencyModifierEvent(string currencyId, string eventId)
    {
        if (pendingLookup.TryGetValue(currencyId, out var pending) && pending.Release(eventId))
            Show(currencyId);
    }

    /// <summary>The amount stays out of sight until a later reward of the same amount arrives.</summary>
    public void RemoveCurrencyModifierEventWithoutSynchronizing(string currencyId, string eventId) =>
        pendingLookup.GetValueOrDefault(currencyId)?.Drop(eventId);

    public void CleanModifierEventsForCurrency(string currencyId)
    {
        if (!pendingLookup.Remove(currencyId, out var pending))
            return;

        pending.ReleaseAll();
        Show(currencyId);
    }

    public void CleanAllModifierEvents()
    {
        foreach (var currencyId in pendingLookup.Keys.ToArray())
            CleanModifierEventsForCurrency(currencyId);
    }

    /// <summary>Counted from the real amount each time, so that no rounding error adds up on screen.</summary>
    private void Show(string currencyId)
    {
        if (!currencyLookup.TryGetValue(currencyId, out var connector))
            return;

        var heldBack = pendingLookup.GetValueOrDefault(currencyId)?.HeldBack ?? 0;
        connector.Amount = Amounts.Add(connector.Currency.Get(), -heldBack);
    }
}

/// <summary>An amount as the player sees it: it may wait for a reward that still flies across the screen.</summary>
public class CurrencyConnector(ICurrency currency)
{
    private double amount = currency.Get();

    public event OnCurrencyChangedHandler? onViewCurrencyChanged;

    public ICurrency Currency { get; } = currency;

    /// <summary>The currency as a card; none for any other.</summary>
    public IUpgradeable? UpgradableCurrency => Currency as IUpgradeable;

    public double Amount
    {
        get => amount;
        set => Show(value, value - amount);
    }

    public void ApplyDiff(double diff) => Show(Amounts.Add(amount, diff), diff);

    private void Show(double amount, double difference)
    {
        var old = this.amount;
        this.amount = amount;
        onViewCurrencyChanged?.Invoke(Currency, old, amount, difference);
    }
}
