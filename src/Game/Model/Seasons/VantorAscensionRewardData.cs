namespace Vantor;

/// <summary>An <see cref="AscensionRewardData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("AscensionRewardData", automap: true, bufferOverride: typeof(AscensionRewardDataBuffer))]
public sealed class VantorAscensionRewardData : AscensionRewardData, IVantorStaticData
{
    public VantorAscensionRewardData() { }

    public VantorAscensionRewardData(
        string id,
        string dataName,
        bool allowAsRewardWhenUnowned,
        string[] availableCurrencyIds,
        AscensionRewardGroup[] ascensionRewardGroups
    )
        : base(id, allowAsRewardWhenUnowned, availableCurrencyIds, ascensionRewardGroups)
    {
        this.dataName = dataName;
    }

    public VantorAscensionRewardData(VantorAscensionRewardData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorAscensionRewardData Create() => new(NewId.Text(), "", false, [], []);
}
