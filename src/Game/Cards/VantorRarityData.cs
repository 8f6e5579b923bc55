namespace Vantor;

/// <summary>How rare a card is.</summary>
[DataProviderGenerator("RarityData", automap: true, bufferOverride: typeof(RarityDataBuffer))]
public sealed class VantorRarityData : RarityData, IVantorStaticData
{
    public VantorRarityData() { }

    public VantorRarityData(string id, string dataName, string? assetName)
        : base(id)
    {
        this.dataName = dataName;
        this.assetName = assetName;
    }

    public VantorRarityData(VantorRarityData other)
        : base(other)
    {
        dataName = other.dataName;
        assetName = other.assetName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string? assetName { get; }

    public static new VantorRarityData Create() => new();
}
