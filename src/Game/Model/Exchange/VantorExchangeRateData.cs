namespace Vantor;

[DataProviderGenerator("ExchangeRateData", automap: true, bufferOverride: typeof(ExchangeRateDataBuffer))]
public class VantorExchangeRateData : ExchangeRateData, IVantorStaticData
{
    public VantorExchangeRateData() { }

    public VantorExchangeRateData(string id, double modifier, string dataName = "")
        : base(id, modifier) => this.dataName = dataName;

    public VantorExchangeRateData(VantorExchangeRateData source)
        : base(source) => dataName = source.dataName;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    public static new VantorExchangeRateData Create() => new() { id = NewId.Text() };
}
