namespace Vantor;

/// <summary>What watched ads do to the income for a while. Times are in seconds.</summary>
[DataProviderGenerator("VideoAdMultiplierData", automap: true)]
[GuidReferenceable(typeof(IVideoAdMultiplierData))]
public sealed class VideoAdMultiplierData : IVideoAdMultiplierData
{
    public VideoAdMultiplierData() { }

    public VideoAdMultiplierData(VideoAdMultiplierData other)
    {
        id = NewId.Text();
        dataName = other.dataName;
        duration = other.duration;
        maxDuration = other.maxDuration;
        modifierDatas = other.modifierDatas;
    }

    [field: CSVDataProviderProperty("VideoAdMultiplier"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    /// <summary>What one ad adds.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public long duration { get; set; }

    /// <summary>The most that several ads can save up.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public long maxDuration { get; set; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty]
    public ModifierData[] modifierDatas { get; set; } = [];

    public ModifierData modifier =>
        modifierDatas.FirstOrDefault() ?? throw new InvalidOperationException("VideoAdMultiplierData :: No modifier data found!");

    public bool isContentSpecific => false;

    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("The content's saved record keeps the multiplier's end.");

    public static VideoAdMultiplierData Create() => new() { id = NewId.Text() };
}
