namespace Vantor;

/// <summary>A currency that is no card: cash, beer, eggs, crystals, the currency of an event.</summary>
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

    public VantorSimpleCurrencyData(VantorSimpleCurrencyData source)
        : base(source)
    {
        dataName = source.dataName;
        assetName = source.assetName;
        analyticCurrencyType = source.analyticCurrencyType;
    }

    public string dataName { get; set; } = "";

    public string? assetName { get; set; } = "";

    public AnalyticCurrencyType analyticCurrencyType { get; set; }

    public static new VantorSimpleCurrencyData Create() => new() { id = NewId.Text() };
}
