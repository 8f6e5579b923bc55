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

    public virtual IUpgradeableCurrency GetUpgradeableCurrency(string id) =>
        upgradeableCurrencyLookup.TryGetValue(id, out var card)
            ? card
            : throw new CurrencyNotFoundException($"Upgradeable currency of id: {id} not found");

    public virtual IUpgradeableCurrency[] GetAllUpgradeableCurrencies() => [.. upgradeableCurrencyLookup.Values];

    protected override void RefreshLookup()
    {
        base.RefreshLookup();
        upgradeableCurrencyLookup.Clear();
    }

    protected override void AddCurrency(ICurrencyData currencyData, IUserData userData)
    {
        if (currencyData is IUpgradeableCurrencyData cardData)
            AddUpgradeableCurrency(cardData, userData);
        else
            base.AddCurrency(currencyData, userData);
    }

    protected void Register(IUpgradeableCurrency card)
    {
        card.onUnlock += unlocked => onCurrencyUnlocked?.Invoke(unlocked);
        card.onUpgrade += (upgraded, oldLevel, newLevel) => onCurrencyUpgraded?.Invoke(upgraded, oldLevel, newLevel);
        upgradeableCurrencyLookup.Add(card.upgradeableId, card);
        base.Register(card);
    }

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

public interface IUpgradeableCurrencyData : IUpgradeData, ICurrencyData
{
    ModifierData[] modifierDatas { get; }

    IUpgradeableCurrency CreateUpgradeableCurrency(
        IActionManager actionManager,
        ITimerService timerService,
        IUpgradeableCurrencyManager currencyManager,
        IEconomy economy,
        UpgradeableCurrencySavedData currencySavedData
    );
}

public class UpgradeableCurrencySavedData : CurrencySavedData, IUpgradeableSavedData
{
    public const string UPGRADE_LEVEL = "upgradeLevel";
    public const string IS_UNLOCKED = "isUnlocked";

    private string upgradeLevelKey = "";
    private string isUnlockedKey = "";

    public UpgradeableCurrencySavedData() { }

    public UpgradeableCurrencySavedData(double amount, int upgradeLevel, bool isUnlocked)
        : base(amount)
    {
        this.upgradeLevel = upgradeLevel;
        this.isUnlocked = isUnlocked;
    }

    public int upgradeLevel { get; private set; }

    public bool isUnlocked { get; private set; }

    public override void Load(string id, IKeyValueGameSave gameSave)
    {
        base.Load(id, gameSave);
        upgradeLevelKey = SavedDataUtilities.GetKey(id, UPGRADE_LEVEL);
        isUnlockedKey = SavedDataUtilities.GetKey(id, IS_UNLOCKED);
        upgradeLevel = gameSave.GetInt(upgradeLevelKey, 0);
        isUnlocked = gameSave.GetBool(isUnlockedKey, false);
    }

    public override void Save(string id, IKeyValueGameSave gameSave)
    {
        if (markedForDeletion)
        {
            gameSave.RemoveBoolKey(isUnlockedKey);
            gameSave.RemoveIntKey(upgradeLevelKey);
        }
        else
        {
            gameSave.SetBool(isUnlockedKey, isUnlocked);
            gameSave.SetInt(upgradeLevelKey, upgradeLevel);
        }

        base.Save(id, gameSave);
    }

    /// <summary>Any amount that is set unlocks the card, even 0.</summary>
    public override void SetAmount(double amount)
    {
        base.SetAmount(amount);
        if (!isUnlocked)
            Unlock();
    }

    public void Upgrade() => upgradeLevel++;

    public void Unlock() => isUnlocked = true;
}
