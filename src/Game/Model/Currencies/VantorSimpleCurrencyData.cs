/*
 * Extends the plain currency record with a name, an asset name and a type for analytics. Saved
 * data and the running currency still come from the CurrencyData methods, which it doesn't
 * override.
 */
namespace Vantor;

/// <summary>
/// Cash is 0 and therefore the default: a record made without a type counts as Cash.
/// </summary>
public enum AnalyticCurrencyType
{
    Cash = 0,
    Beer = 1,
    Boosts = 2,
    Crystal = 3,
    Eggs = 4,
    Cards = 5,
}

/// <summary>A currency that is no card: cash, beer, eggs, crystals, the currency of an event.</summary>
[DataProviderGenerator("CurrencyData", automap: true, bufferOverride: typeof(CurrencyDataBuffer))]
public class VantorSimpleCurrencyData : CurrencyData, IVantorStaticData
{
    public VantorSimpleCurrencyData() { }

    public VantorSimpleCurrencyData(
        string id,
        string dataName,
        string? assetName,
        string? rarityId,
        double lootValue,
        bool isActive,
        bool isContentSpecific,
        AnalyticCurrencyType analyticCurrencyType
    )
        : base(id, rarityId, lootValue, isActive, isContentSpecific)
    {
        this.dataName = dataName;
        this.assetName = assetName;
        this.analyticCurrencyType = analyticCurrencyType;
    }

    /// <summary>
    /// The base constructor draws a new id, so the copy shares the values of its source but not its
    /// identity.
    /// </summary>
    public VantorSimpleCurrencyData(VantorSimpleCurrencyData source)
        : base(source)
    {
        dataName = source.dataName;
        assetName = source.assetName;
        analyticCurrencyType = source.analyticCurrencyType;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    /// <summary>
    /// May be null when set through the constructor, which replaces no null here as it does for
    /// rarityId.
    /// </summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string? assetName { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public AnalyticCurrencyType analyticCurrencyType { get; set; }

    /// <summary>
    /// Hides the base method without overriding it: CurrencyData.Create() still returns a plain
    /// CurrencyData.
    /// </summary>
    public static new VantorSimpleCurrencyData Create() => new() { id = NewId.Text() };
}
