/*
 * Carries the authored numbers behind VideoAdMultiplier. Both durations are in seconds, while the
 * remaining time is kept in milliseconds, so readers multiply them by 1000. The same type is
 * filled from CSV or FlatBuffer data through its attributed properties, or built in code.
 */
namespace Vantor;

/// <summary>What watched ads do to the income for a while. Times are in seconds.</summary>
[DataProviderGenerator("VideoAdMultiplierData", automap: true)]
[GuidReferenceable(typeof(IVideoAdMultiplierData))]
public sealed class VideoAdMultiplierData : IVideoAdMultiplierData
{
    public VideoAdMultiplierData() { }

    public VideoAdMultiplierData(string id, string dataName, long duration, long maxDuration, ModifierData[] modifierDatas)
    {
        this.id = id;
        this.dataName = dataName;
        this.duration = duration;
        this.maxDuration = maxDuration;
        this.modifierDatas = modifierDatas;
    }

    /// <summary>
    /// The copy gets an id of its own but shares the modifierDatas array, so a changed entry shows
    /// in both.
    /// </summary>
    public VideoAdMultiplierData(VideoAdMultiplierData other)
        : this(NewId.Text(), other.dataName, other.duration, other.maxDuration, other.modifierDatas) { }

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

    /// <summary>
    /// Only the first entry counts here, as the source of the displayed factor. An empty array
    /// throws, while modifierDatas itself may still be read.
    /// </summary>
    public ModifierData modifier =>
        modifierDatas.FirstOrDefault() ?? throw new InvalidOperationException("VideoAdMultiplierData :: No modifier data found!");

    public bool isContentSpecific => false;

    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("The content's saved record keeps the multiplier's end.");

    /// <summary>
    /// Sets nothing but the id: the durations stay 0 and modifierDatas empty until the caller fills
    /// them, and modifier throws until then.
    /// </summary>
    public static VideoAdMultiplierData Create() => new() { id = NewId.Text() };
}
