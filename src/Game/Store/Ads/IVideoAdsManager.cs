namespace Vantor;

/// <summary>Shows videos that pay a reward. Every event names first what the video was shown for.</summary>
public interface IVideoAdsManager
{
    /// <summary>With the reward's name and its amount.</summary>
    event Action<VideoAdRewardType, string, float>? onRewardReceived;

    event Action<VideoAdRewardType>? onAdOpened;

    event Action<VideoAdRewardType>? onAdClosed;

    /// <summary>A video was watched to its end, whether or not its reward is passed on.</summary>
    event Action<VideoAdRewardType>? onAdShown;

    /// <summary>No video has opened within five seconds.</summary>
    event Action<VideoAdRewardType, string>? onAdFailedToShow;

    /// <summary>The service has reported a failure. <see cref="onAdFailedToShow"/> follows when the time is up.</summary>
    event Action<VideoAdRewardType, string>? onAdFailedToPlay;

    event Action<VideoAdRewardType, bool>? onAdReady;

    /// <summary>Null until a content has been loaded.</summary>
    VideoAdMultiplier? videoAdMultiplier { get; }

    float mainOfflineAdMultiplier { get; }

    float mainMaxIdleTime { get; }

    float eventOfflineAdMultiplier { get; }

    float eventMaxIdleTime { get; }

    bool IsInitialized { get; set; }

    void Cleanup();

    void Show(VideoAdRewardType rewardType);

    bool IsReady(VideoAdRewardType rewardType);

    VideoAdMultiplier CreateVideoAdMultiplier(VideoAdMultiplierParameters parameters);
}
