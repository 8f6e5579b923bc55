namespace Vantor;

/// <summary>A <see cref="RarityCurrencyRewardData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("RarityCurrencyRewardData", automap: true, bufferOverride: typeof(RarityCurrencyRewardDataBuffer))]
public sealed class VantorRarityCurrencyRewardData : RarityCurrencyRewardData, IVantorStaticData
{
    public VantorRarityCurrencyRewardData() { }

    public VantorRarityCurrencyRewardData(string id, string rarityId, double min, double max, string dataName)
        : base(id, rarityId, min, max)
    {
        this.dataName = dataName;
    }

    public VantorRarityCurrencyRewardData(VantorRarityCurrencyRewardData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorRarityCurrencyRewardData Create() => new();
}
