/*
 * Extends the currency manager with an index of cards by id and by character, and keeps
 * CurrencyProvider, the source of the amounts on screen, supplied with the same currencies.
 * AddCurrency decides by the record's type whether to build a card or leave the work to the base
 * class, then adds the result to the provider. The card indexes and the provider are emptied
 * together with the base lookup, so they don't hold currencies of an earlier content. Changes of
 * cards are passed on through onVantorCurrencyChanged.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The game's currency manager: it also finds cards by kind, rarity and character, and feeds the amounts on screen.</summary>
public class VantorCurrencyManager : UpgradeableCurrencyManager
{
    private readonly OrderedDictionary<string, VantorCurrency> vantorCurrencyLookup = [];
    /// <summary>
    /// Keyed by the character's id and not the card's; cards without a character are missing here.
    /// </summary>
    private readonly Dictionary<string, VantorCurrency> vantorCharacterCurrencyLookup = [];

    public VantorCurrencyManager()
    {
        CurrencyProvider.Connect(this);
        // Stays subscribed through Cleanup, so card events work again after another Load.
        onCurrencyChanged += TellOfCard;
    }

    /// <summary>A card's number of copies changed.</summary>
    public event OnCurrencyChangedHandler? onVantorCurrencyChanged;

    /// <summary>The amounts as the player sees them.</summary>
    public CurrencyUpdateProvider CurrencyProvider { get; } = new();

    public override void Cleanup()
    {
        vantorCurrencyLookup.Clear();
        vantorCharacterCurrencyLookup.Clear();
        CurrencyProvider.Cleanup();
        base.Cleanup();
    }

    public VantorCurrency GetVantorCurrency(string id) =>
        vantorCurrencyLookup.TryGetValue(id, out var card)
            ? card
            : throw new CurrencyNotFoundException($"Vantor currency of id: {id} not found");

    /// <summary>Null if the currency is no card.</summary>
    public VantorCurrency? FindCard(string id) => vantorCurrencyLookup.GetValueOrDefault(id);

    public VantorCurrency GetVantorCharacterCurrency(string characterId) =>
        vantorCharacterCurrencyLookup.TryGetValue(characterId, out var card)
            ? card
            : throw new CurrencyNotFoundException($"Vantor currency associated with character: {characterId} not found");

    /// <summary>The card of each character; none for an empty id.</summary>
    public VantorCurrency?[] GetVantorCharacterCurrencies(string?[] characterIds) =>
        Array.ConvertAll(characterIds, id => string.IsNullOrEmpty(id) ? null : GetVantorCharacterCurrency(id));

    public VantorCurrency[] GetAllVantorCurrencies() => [.. vantorCurrencyLookup.Values];

    public CurrencyConnector GetCurrencyConnector(string id) => CurrencyProvider.GetCurrencyConnector(id);

    public bool IsVantorCurrency(string id) => vantorCurrencyLookup.ContainsKey(id);

    /// <summary>A card that the player has held; any currency that is no card.</summary>
    public bool IsUnlocked(string id) => vantorCurrencyLookup.TryGetValue(id, out var card) ? card.isUnlocked : HasCurrency(id);

    /// <summary>
    /// Looks at cards alone, so cash and the like are missing here although IsUnlocked returns true
    /// for them.
    /// </summary>
    public List<string> GetUnlockedCurrencies() => [.. Ids(card => card.isUnlocked)];

    /// <summary>
    /// Searches cards and simple currencies alike, unlike the filtered lookups below, which see
    /// cards only.
    /// </summary>
    public string[] GetCurrenciesOfRarity(string rarityId) =>
        [
            .. GetAllCurrencies()
                .Where(currency => currency.currencyData.rarityId == rarityId)
                .Select(currency => currency.currencyData.id),
        ];

    /// <summary>
    /// Null if no bonus matches. Each bonus examined up to the match must name a loaded currency,
    /// since GetCurrency throws for an unknown id.
    /// </summary>
    public CurrencyBonusData? GetCurrencyBonusData(string currencyId) =>
        Array.Find(GetAllData<CurrencyBonusData>(), bonus => GetCurrency(bonus.currencyId).currencyData.id == currencyId);

    public string[] GetVantorCurrenciesFiltered(VantorCurrencyType type) => [.. Ids(card => IsOfType(card, type))];

    public string[] GetVantorCurrenciesFiltered(string rarityId, VantorCurrencyType type) =>
        [.. Ids(card => IsOfType(card, type) && card.currencyData.rarityId == rarityId)];

    /// <summary>The game server counted differently. No event is raised; the next change shows it.</summary>
    public void ApplyServerCorrection(string id, double delta)
    {
        // Checked first because GetCurrency would throw; an unknown id is logged and otherwise
        // ignored.
        if (!HasCurrency(id))
        {
            Log.Error($"Currency ID: {id} could not be found");
            return;
        }

        var currency = GetCurrency(id);
        // Writes straight to the saved data, past the Validate hooks and the manager's event. The
        // delta is relative to the present amount, and a NaN delta leaves that amount as it is.
        if (!double.IsNaN(delta))
            currency.currencySavedData.SetAmount(Amounts.Add(currency.Get(), delta));
    }

    protected override void RefreshLookup()
    {
        base.RefreshLookup();
        vantorCurrencyLookup.Clear();
        vantorCharacterCurrencyLookup.Clear();
        // The provider ignores an id that it already has, so connectors left in place would go on
        // showing the old currency objects. Pending amounts are dropped as well.
        CurrencyProvider.Cleanup();
        // Subscribes the provider anew, which puts it behind TellOfCard: listeners of
        // onVantorCurrencyChanged then run before the amount on screen is updated.
        CurrencyProvider.Connect(this);
    }

    protected override void AddCurrency(ICurrencyData currencyData, IUserData userData)
    {
        // An inactive card is left out altogether, so HasCurrency returns false for it. The flag
        // isn't looked at for other records.
        if (currencyData is VantorCurrencyData { isActive: false })
            return;

        if (currencyData is VantorCurrencyData cardData)
            AddVantorCurrency(cardData, userData);
        else
            base.AddCurrency(currencyData, userData);

        // Must follow the registration above, as GetCurrency throws for an id that isn't in the
        // lookup yet.
        CurrencyProvider.AddCurrency(GetCurrency(currencyData.id));
    }

    private void AddVantorCurrency(VantorCurrencyData cardData, IUserData userData)
    {
        var card = cardData.CreateVantorCurrency(
            _actionManager!,
            _timerService!,
            this,
            _economy!,
            SavedDataOf<VantorCurrencyData, UpgradeableCurrencySavedData>(cardData, userData)
        );
        Register(card);
        vantorCurrencyLookup.Add(cardData.id, card);
        // If several cards name the same character, the first one added keeps the place; the
        // others can still be found by their own id.
        if (cardData.associatedCharacterId.Length > 0)
            vantorCharacterCurrencyLookup.TryAdd(cardData.associatedCharacterId, card);
    }

    private void TellOfCard(ICurrency currency, double oldValue, double newValue, double difference)
    {
        if (currency is VantorCurrency)
            onVantorCurrencyChanged?.Invoke(currency, oldValue, newValue, difference);
    }

    /// <summary>
    /// Evaluated lazily over the live lookup; the callers copy the result into a list or array at
    /// once.
    /// </summary>
    private IEnumerable<string> Ids(Func<VantorCurrency, bool> isWanted) =>
        vantorCurrencyLookup.Where(entry => isWanted(entry.Value)).Select(entry => entry.Key);

    /// <summary>
    /// All works as a wildcard here and isn't compared with the card's own type.
    /// </summary>
    private static bool IsOfType(VantorCurrency card, VantorCurrencyType type) =>
        type == VantorCurrencyType.All || card.currencyType == type;
}
