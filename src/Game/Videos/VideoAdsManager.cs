using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>What the player gets for watching a video.</summary>
public enum VideoAdRewardType
{
    Currency = 0,

    /// <summary>Time with a higher income.</summary>
    Multiplier = 1,

    /// <summary>More of what was earned while the player was away.</summary>
    OfflineMultiplier = 2,
}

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

/// <inheritdoc cref="IVideoAdsManager"/>
public sealed class VideoAdsManager : IVideoAdsManager
{
    public const float TIMEOUT = 5;

    private const float RewardCoolDown = 3;
    private const string WatchedCountKey = "numOfAdsWatched";
    private const string TenWatchedKey = "watchedTenAds";

    private IVideoAdService? service;
    private string? currentPlacement;
    private bool isAdAvailable;
    private VideoAdRewardType lastRewardType;
    private double? lastRewardTime;
    private Task? timeOut;

    public static event Action? onVideoAdTookFocus
    {
        add => Focus.Taken += value;
        remove => Focus.Taken -= value;
    }

    public static event Action? onVideoAdReleasedFocus
    {
        add => Focus.Released += value;
        remove => Focus.Released -= value;
    }

    public event Action<VideoAdRewardType, string, float>? onRewardReceived;

    public event Action<VideoAdRewardType>? onAdOpened;

    public event Action<VideoAdRewardType>? onAdClosed;

    public event Action<VideoAdRewardType>? onAdShown;

    public event Action<VideoAdRewardType, string>? onAdFailedToShow;

    public event Action<VideoAdRewardType, string>? onAdFailedToPlay;

    public event Action<VideoAdRewardType, bool>? onAdReady;

    public VideoAdMultiplier? videoAdMultiplier { get; private set; }

    public float mainOfflineAdMultiplier { get; private set; }

    public float mainMaxIdleTime { get; private set; }

    public float eventOfflineAdMultiplier { get; private set; }

    public float eventMaxIdleTime { get; private set; }

    public bool IsInitialized { get; set; }

    public VantorUserData? userData { get; private set; }

    private static FocusListeners Focus => Stage.Current.Get<FocusListeners>();

    private static AdvertisingApiKeys Keys => AdvertisingApiKeys.instance;

    private VideoAdRewardType CurrentType => TypeOf(currentPlacement);

    /// <summary>Called at every start. It doesn't wait for the service.</summary>
    public void InitializeAdService(
        IVideoAdService adService,
        float mainOfflineAdMultiplier,
        float mainMaxIdleTime,
        float eventOfflineAdMultiplier,
        float eventMaxIdleTime
    )
    {
        InitializeAdConfig(mainOfflineAdMultiplier, mainMaxIdleTime, eventOfflineAdMultiplier, eventMaxIdleTime);
        if (service is null)
            Connect(adService);
        HandleAvailabilityChanged(adService.IsVideoAvailable);
        adService.Init(Keys.adServiceAppKey);
        adService.TracksNetwork = Keys.adServiceTrackNet;
    }

    public void InitializeAdConfig(
        float mainOfflineAdMultiplier,
        float mainMaxIdleTime,
        float eventOfflineAdMultiplier,
        float eventMaxIdleTime
    )
    {
        (this.mainOfflineAdMultiplier, this.mainMaxIdleTime) = (mainOfflineAdMultiplier, mainMaxIdleTime);
        (this.eventOfflineAdMultiplier, this.eventMaxIdleTime) = (eventOfflineAdMultiplier, eventMaxIdleTime);
    }

    public void InjectUserData(VantorUserData userData) => this.userData = userData;

    public VideoAdMultiplier CreateVideoAdMultiplier(VideoAdMultiplierParameters parameters) =>
        videoAdMultiplier = new VideoAdMultiplier(parameters);

    public bool IsReady(VideoAdRewardType rewardType) => isAdAvailable;

    public void Show(VideoAdRewardType rewardType)
    {
        lastRewardType = rewardType;
        currentPlacement = Keys.GetAdServicePlacementID(rewardType)[0];
        timeOut?.Stop(); // an older one would report a failure of this video
        timeOut = new Task(TimeOut(rewardType));
        service?.ShowVideo(currentPlacement);
    }

    public void Cleanup()
    {
        timeOut?.Stop();
        service?.CancelRequest();
        onRewardReceived = null;
        onAdOpened = onAdClosed = onAdShown = null;
        onAdFailedToShow = onAdFailedToPlay = null;
        onAdReady = null;
    }

    private static VideoAdRewardType TypeOf(string? placement) =>
        Enum.GetValues<VideoAdRewardType>()
            .FirstOrDefault(type => Keys.GetAdServicePlacementID(type).Contains(placement), VideoAdRewardType.Multiplier);

    private static void CountWatchedAd()
    {
        var preferences = Stage.Current.Get<Preferences>();
        var count = preferences.GetInt(WatchedCountKey) + 1;
        preferences.SetInt(WatchedCountKey, count);
        Log.Info($"NUMBER OF VIDEO ADS{count}");
        if (count < 10 || preferences.GetString(TenWatchedKey) == bool.TrueString)
            return;

        preferences.SetString(TenWatchedKey, bool.TrueString);
        preferences.Save();
    }

    private void Connect(IVideoAdService adService)
    {
        service = adService;
        adService.Opened += HandleOpened;
        adService.Closed += HandleClosed;
        adService.AvailabilityChanged += HandleAvailabilityChanged;
        adService.Rewarded += HandleRewarded;
        adService.ShowFailed += HandleShowFailed;
    }

    private IEnumerator TimeOut(VideoAdRewardType rewardType)
    {
        yield return new Seconds(TIMEOUT);
        Log.Info("[VideoAds] An ad failed to load in time.");
        service?.CancelRequest(); // the player is paid for the failure, so a late video must not pay again
        onAdFailedToShow?.Invoke(rewardType, "Ad failed to load in time");
        Focus.Released?.Invoke();
    }

    private void HandleAvailabilityChanged(bool available)
    {
        isAdAvailable = available;
        onAdReady?.Invoke(CurrentType, available);
    }

    private void HandleOpened()
    {
        timeOut?.Stop();
        lastRewardTime = null; // game time stands still during a video, so the last one may seem a moment ago
        onAdReady?.Invoke(CurrentType, false);
        onAdOpened?.Invoke(CurrentType);
        Focus.Taken?.Invoke();
    }

    private void HandleClosed()
    {
        onAdClosed?.Invoke(CurrentType);
        Focus.Released?.Invoke();
    }

    private void HandleRewarded(string placement, string rewardName, int amount)
    {
        var rewardType = TypeOf(placement);
        onAdShown?.Invoke(rewardType);
        if (onRewardReceived is not null && (TryPassCoolDown() || lastRewardType == VideoAdRewardType.Multiplier))
            onRewardReceived(rewardType, rewardName, amount);
        CountWatchedAd();
    }

    /// <summary>A service may report one reward twice.</summary>
    private bool TryPassCoolDown()
    {
        var now = Stage.Current.Clock.Now;
        if (now - lastRewardTime <= RewardCoolDown)
            return false;

        lastRewardTime = now;
        return true;
    }

    private void HandleShowFailed(int code, string description)
    {
        var message = $"[VideoAds] Video [{currentPlacement}] failed to play because: {code} - {description}";
        Log.Warning(message);
        onAdFailedToPlay?.Invoke(CurrentType, message);
    }

    private sealed class FocusListeners
    {
        public Action? Taken { get; set; }

        public Action? Released { get; set; }
    }
}
