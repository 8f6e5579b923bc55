namespace Vantor;

/// <inheritdoc cref="IVideoAdsManager"/>
public sealed class VideoAdsManager : IVideoAdsManager
{
    public event Action<VideoAdRewardType, string, float>? onRewardReceived;

    public void RaiseRewardReceived(VideoAdRewardType type, string name, float amount) =>
        onRewardReceived?.Invoke(type, name, amount);
}
