namespace Vantor;

public interface IRarityData : IStaticData;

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

[GuidReferenceable(typeof(IRarityData))]
public class RarityData : IRarityData
{
    public RarityData()
        : this(NewId.Text()) { }

    public RarityData(string id)
    {
        this.id = id;
    }

    /// <summary>A new record; a rarity has nothing but its id.</summary>
    public RarityData(RarityData other)
        : this() { }

    [field: CSVDataProviderProperty("Rarity"), FlatBufferProviderProperty]
    public string id { get; }

    public bool isContentSpecific => false;

    public static RarityData Create() => new();

    public ISavedData CreateSavedData() => throw new NotImplementedException("A rarity has no saved state.");
}
