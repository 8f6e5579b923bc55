/*
 * Holds the bonus levels of one currency, optionally for a single rarity. VantorEconomy finds an
 * entry by currency and rarity, counts the groups whose required power is reached, and uses that
 * count as the level. The same level then picks the group that gives the bonus, so the groups must
 * be sorted by rising requirement.
 */
namespace Vantor;

/// <summary>The powers that give a bonus on a currency.</summary>
[DataProviderGenerator("CurrencyBonusData", automap: true)]
[GuidReferenceable(typeof(CurrencyBonusData))]
public class CurrencyBonusData : IVantorStaticData
{
    public CurrencyBonusData() { }

    public CurrencyBonusData(
        string id,
        string dataName,
        string currencyId,
        CurrencyBonusGroup[] currencyBonusGroups,
        string? rarityId,
        bool isActive
    )
    {
        this.id = id;
        this.dataName = dataName;
        this.currencyId = currencyId;
        this.currencyBonusGroups = currencyBonusGroups;
        // Stored as empty text instead of null. A lookup that names a rarity does not match such
        // an entry; one without a rarity can.
        this.rarityId = rarityId ?? "";
        this.isActive = isActive;
    }

    /// <summary>
    /// The copy gets an id of its own but shares the array of groups with its source, so a group
    /// replaced inside that array changes for both.
    /// </summary>
    public CurrencyBonusData(CurrencyBonusData source)
        : this(NewId.Text(), source.dataName, source.currencyId, source.currencyBonusGroups, source.rarityId, source.isActive) { }

    [field: CSVDataProviderProperty("CurrencyBonus"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string currencyId { get; set; } = "";

    /// <summary>One for each power level; the first is level 1.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public CurrencyBonusGroup[] currencyBonusGroups { get; set; } = [];

    [field: CSVDataProviderProperty("Rarity"), FlatBufferProviderProperty, GuidReference(typeof(IRarityData))]
    public string rarityId { get; set; } = "";

    [field: CSVDataProviderProperty(defaultValue: "true"), FlatBufferProviderProperty]
    public bool isActive { get; set; } = true;

    public bool isContentSpecific => false;

    public static CurrencyBonusData Create() => new() { id = NewId.Text() };

    public ISavedData CreateSavedData() => throw new NotImplementedException();
}

/// <summary>
/// With requirements of 0, 10 and 50, a power of 12 reaches two groups and is level 2, which reads
/// the second group. Below the first requirement the level is 0, and the economy uses a default
/// group with amount 0.
/// </summary>
[DataProviderGenerator]
public struct CurrencyBonusGroup(double currencyBonusPowerRequired, double amount)
{
    /// <summary>The power that reaches this level.</summary>
    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public double currencyBonusPowerRequired { get; set; } = currencyBonusPowerRequired;

    /// <summary>The bonus of this level.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double amount { get; set; } = amount;
}
