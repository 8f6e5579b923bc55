namespace Vantor;

/// <summary>A reward for watching an ad, offered again after a random wait. Times are in seconds.</summary>
public sealed class VideoAdForCurrencyData : IVideoAdCurrencyData
{
    public string id { get; set; } = "";

    public string dataName { get; set; } = "";

    public string? assetName => null;

    public string rewardId { get; set; } = "";

    public long minDuration { get; set; }

    public long maxDuration { get; set; }

    public bool isContentSpecific => true;

    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("The content's saved record keeps when the next ad comes.");
}
