/*
 * Keeps cards in a lookup of their own beside the ordinary currencies. Load stores the services
 * that cards need and then starts the inherited loading; AddCurrency sends card data to
 * AddUpgradeableCurrency, which creates the card, and Register makes it known. Register also
 * forwards each card's events, so a listener can follow all cards through the manager. Cleanup
 * empties the card lookup again.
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

/// <summary>A currency manager that knows cards.</summary>
public class UpgradeableCurrencyManager : CurrencyManager, IUpgradeableCurrencyManager
{
    private readonly OrderedDictionary<string, IUpgradeableCurrency> upgradeableCurrencyLookup = [];

    public event OnCurrencyUpgradedHandler? onCurrencyUpgraded;

    public event OnUnlockHandler? onCurrencyUnlocked;

    protected IActionManager? _actionManager { get; private set; }

    protected ITimerService? _timerService { get; private set; }

    protected IEconomy? _economy { get; private set; }

    /// <summary>The economy must be loaded: the cards register with it.</summary>
    public virtual void Load(
        IDataManager dataManager,
        IUserData userData,
        IActionManager actionManager,
        ITimerService timerService,
        IEconomy economy,
        Action<ICurrencyManager>? callback
    )
    {
        // The services are stored before the inherited Load starts, because AddUpgradeableCurrency
        // hands them to each card that it creates.
        _actionManager = actionManager;
        _timerService = timerService;
        _economy = economy;
        Load(dataManager, userData, callback);
    }

    public override void Cleanup()
    {
        _economy = null;
        upgradeableCurrencyLookup.Clear();
        _actionManager = null;
        base.Cleanup();
    }

    /// <summary>
    /// Throws for an unknown id and also for a currency that isn't a card, since only Register
    /// fills this lookup.
    /// </summary>
    public virtual IUpgradeableCurrency GetUpgradeableCurrency(string id) =>
        upgradeableCurrencyLookup.TryGetValue(id, out var card)
            ? card
            : throw new CurrencyNotFoundException($"Upgradeable currency of id: {id} not found");

    /// <summary>
    /// Returns a new array in the order of registration; changing the array doesn't change the
    /// lookup.
    /// </summary>
    public virtual IUpgradeableCurrency[] GetAllUpgradeableCurrencies() => [.. upgradeableCurrencyLookup.Values];

    /// <summary>
    /// Empties the card lookup along with the base's, since adding a card whose id is still present
    /// would throw.
    /// </summary>
    protected override void RefreshLookup()
    {
        base.RefreshLookup();
        upgradeableCurrencyLookup.Clear();
    }

    /// <summary>
    /// Decides by the type of the data: cards take their own path, and anything else is left to the
    /// base.
    /// </summary>
    protected override void AddCurrency(ICurrencyData currencyData, IUserData userData)
    {
        if (currencyData is IUpgradeableCurrencyData cardData)
            AddUpgradeableCurrency(cardData, userData);
        else
            base.AddCurrency(currencyData, userData);
    }

    protected void Register(IUpgradeableCurrency card)
    {
        // The lambda looks up the manager's event when the card fires, so listeners that subscribe
        // after loading are reached too.
        card.onUnlock += unlocked => onCurrencyUnlocked?.Invoke(unlocked);
        card.onUpgrade += (upgraded, oldLevel, newLevel) => onCurrencyUpgraded?.Invoke(upgraded, oldLevel, newLevel);
        // Add throws on a duplicate id, before the base learns of the second card.
        upgradeableCurrencyLookup.Add(card.upgradeableId, card);
        // Makes the card known as an ordinary currency too, so that its copies can be counted and
        // spent by id.
        base.Register(card);
    }

    /// <summary>
    /// The manager passes itself to the card, so upgrade costs are checked and paid here. Needs the
    /// services from the longer Load; the null-forgiving marks don't check for them.
    /// </summary>
    private void AddUpgradeableCurrency(IUpgradeableCurrencyData cardData, IUserData userData) =>
        Register(
            cardData.CreateUpgradeableCurrency(
                _actionManager!,
                _timerService!,
                this,
                _economy!,
                SavedDataOf<IUpgradeableCurrencyData, UpgradeableCurrencySavedData>(cardData, userData)
            )
        );
}
