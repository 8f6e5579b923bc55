namespace Vantor;

/// <summary>A reward for watching an ad, offered again after a random wait. Times are in seconds.</summary>
[DataProviderGenerator("VideoAdForCurrencyData", automap: true)]
[GuidReferenceable(typeof(IVideoAdCurrencyData))]
public sealed class VideoAdForCurrencyData : IVideoAdCurrencyData
{
    public VideoAdForCurrencyData() { }

    public VideoAdForCurrencyData(VideoAdForCurrencyData other)
    {
        id = NewId.Text();
        dataName = other.dataName;
        rewardId = other.rewardId;
        minDuration = other.minDuration;
        maxDuration = other.maxDuration;
    }

    [field: CSVDataProviderProperty("VideoAdForCurrency"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    [field: CSVDataProviderProperty("Reward"), FlatBufferProviderProperty, GuidReference(typeof(IRewardData))]
    public string rewardId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public long minDuration { get; set; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public long maxDuration { get; set; }

    public bool isContentSpecific => true;

    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("The content's saved record keeps when the next ad comes.");

    public static VideoAdForCurrencyData Create() => new() { id = NewId.Text() };
}

public interface IVideoAdCurrencyData : IVantorStaticData
{
    string rewardId { get; }

    long minDuration { get; }

    long maxDuration { get; }
}
