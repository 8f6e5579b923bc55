/*
 * Collects an event's fields as they become known and turns them into one table when a logger asks
 * for it. Constructors of derived events call Add and AddToUser, while callers may add currency
 * entries. The client sets userData before it passes the event to its loggers, and GetEventData
 * then runs AddEventData, which derived classes extend. User stats are read only at that point, so
 * they show the player as of then and not as of the event's construction.
 */
namespace Tessaro.Services.Trackwell;

/// <summary>
/// Something that happened. It becomes a table of texts, numbers, bools, further tables and lists of them.
/// </summary>
public class TrackwellEvent(string eventName)
{
    public const int CURRENCY_SOURCE_SIZE = 64;
    public const int CURRENCY_SUBSOURCE_SIZE = 64;
    public const int CURRENCY_ITEM_TYPE_SIZE = 64;
    public const int CURRENCY_ITEM_NAME_SIZE = 64;

    protected readonly List<Dictionary<string, object>> _currencyIn = [];
    protected readonly List<Dictionary<string, object>> _currencyOut = [];
    /// <summary>
    /// Pairs in a list, so a key may be added twice; the later value wins when the table is filled.
    /// </summary>
    private readonly List<KeyValuePair<string, object>> values = [];
    private readonly List<KeyValuePair<string, object>> userValues = [];

    /// <summary>
    /// Must be set before GetEventData: without a provider there is no "id", and DescribeUser
    /// throws.
    /// </summary>
    public ITrackwellUserData? userData { get; set; }

    public Dictionary<string, object> GetEventData()
    {
        var data = new Dictionary<string, object>();
        AddEventData(data);
        return data;
    }

    /// <summary>
    /// An override calls this first and then adds its own fields, which thereby replace equal keys
    /// from here.
    /// </summary>
    public virtual void AddEventData(Dictionary<string, object> data)
    {
        data["event"] = eventName;
        data["user"] = DescribeUser();
        // An event without currency entries has no such key at all, rather than an empty list.
        if (_currencyIn.Count > 0)
            data["currencyIn"] = _currencyIn;
        if (_currencyOut.Count > 0)
            data["currencyOut"] = _currencyOut;
        // Comes last, so an added value with the key "event" or "user" would replace the one set
        // above.
        foreach (var (key, value) in values)
            data[key] = value;
    }

    public void AddCurrencyIn(
        string? currencyName,
        int amount,
        string? source,
        string? subsource,
        string? itemType,
        string? itemSubType,
        string? itemName,
        int numPurchases,
        int itemCountPerPurchase,
        string? displayName
    ) =>
        _currencyIn.Add(
            DescribeCurrency(
                currencyName,
                amount,
                source,
                subsource,
                itemType,
                itemSubType,
                itemName,
                numPurchases,
                itemCountPerPurchase,
                displayName
            )
        );

    public void AddCurrencyOut(
        string? currencyName,
        int amount,
        string? source,
        string? subsource,
        string? itemType,
        string? itemSubType,
        string? itemName,
        int numPurchases,
        int itemCountPerPurchase,
        string? displayName
    ) =>
        _currencyOut.Add(
            DescribeCurrency(
                currencyName,
                amount,
                source,
                subsource,
                itemType,
                itemSubType,
                itemName,
                numPurchases,
                itemCountPerPurchase,
                displayName
            )
        );

    /// <summary>Cuts the text to this length. Null becomes the empty text.</summary>
    protected static string FormatString(string? input, int fieldSize) =>
        input is null ? ""
        : input.Length > fieldSize ? input[..fieldSize]
        : input;

    /// <summary>Adds a value that is known when the event happens.</summary>
    protected void Add(string key, string? text, int size = int.MaxValue) => values.Add(new(key, FormatString(text, size)));

    protected void Add(string key, int number) => values.Add(new(key, number));

    /// <summary>Adds something that belongs to the player and not to the event.</summary>
    protected void AddToUser(string key, string? text, int size) => userValues.Add(new(key, FormatString(text, size)));

    /// <summary>
    /// Builds one entry for either direction; only the list it lands in tells income from spending,
    /// as the amount's sign is kept as given. Currency name, subtype and display name aren't
    /// shortened. The two counts stay separate: 3 purchases of 10 items give "itemAmount" 3 and
    /// "itemCount" 10, not 30.
    /// </summary>
    private static Dictionary<string, object> DescribeCurrency(
        string? currencyName,
        int amount,
        string? source,
        string? subsource,
        string? itemType,
        string? itemSubType,
        string? itemName,
        int numPurchases,
        int itemCountPerPurchase,
        string? displayName
    ) =>
        new()
        {
            ["currencyName"] = currencyName ?? "",
            ["amount"] = amount,
            ["source"] = FormatString(source, CURRENCY_SOURCE_SIZE),
            ["subsource"] = FormatString(subsource, CURRENCY_SUBSOURCE_SIZE),
            ["itemType"] = FormatString(itemType, CURRENCY_ITEM_TYPE_SIZE),
            ["itemSubType"] = itemSubType ?? "",
            ["itemName"] = FormatString(itemName, CURRENCY_ITEM_NAME_SIZE),
            ["itemAmount"] = numPurchases,
            ["itemCount"] = itemCountPerPurchase,
            ["itemDisplayName"] = displayName ?? "",
        };

    /// <summary>
    /// Merges the provider's stats with the event's own user values, and throws
    /// InvalidDataException if the stats lack an id or level.
    /// </summary>
    private Dictionary<string, object> DescribeUser()
    {
        var stats = userData?.GetUserStats() ?? [];
        // Looks at the stats alone, so an "id" added through AddToUser doesn't make up for a
        // missing one. A key with a null value counts as missing too.
        foreach (var key in new[] { "id", "level" })
        {
            if (stats.GetValueOrDefault(key) is null)
                throw new InvalidDataException($"User stats are missing required key: {key}");
        }

        var user = new Dictionary<string, object>(); // a copy, because the provider returns the same table each time
        // Floats are widened, which shows their rounding: 0.5f stays 0.5, but 0.1f becomes about
        // 0.100000001.
        foreach (var (key, value) in stats)
            user[key] = value is float real ? (double)real : value;
        // The event's own values win over stats with the same key.
        foreach (var (key, value) in userValues)
            user[key] = value;
        return user;
    }
}
