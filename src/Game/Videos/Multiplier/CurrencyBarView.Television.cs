using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The television: from its click through prompt and video to the multiplier's time.</summary>
public sealed partial class CurrencyBarView
{
    [Authored]
    private AdButton adButton = null!;

    [Authored]
    private AdMultiplierBadgeController adMultiplierBadgeController = null!;

    [Authored]
    private VideoAdMultiplierStatusUpdater videoAdMultiplierStatus = null!;

    private VideoAdMultiplier videoAdMultiplier = null!;
    private VideoAdPromptDialog? videoAdPromptDialog;
    private Lifetime? waitForVideo;

    private void InitTelevision()
    {
        var (videos, app) = (services.videoAdsManager, Stage.Get<AppState>());
        videoAdMultiplier = videos.videoAdMultiplier!;
        adButton.Init(videos.IsReady(VideoAdRewardType.Multiplier));
        adButton.onPress += () => ShowPrompt(isRewardDialog: false);
        adMultiplierBadgeController.Init(videos);
        videoAdMultiplierStatus.Init(videoAdMultiplier);
        lifetime.Update(services.globalUpdateManager, videoAdMultiplierStatus);

        lifetime.Follow(videos, nameof(videos.onAdOpened), HandleAdOpened);
        lifetime.Follow(videos, nameof(videos.onAdClosed), HandleAdClosed);
        lifetime.Follow(videos, nameof(videos.onAdFailedToShow), HandleAdFailedToShow);
        lifetime.Follow(videos, nameof(videos.onRewardReceived), HandleRewardReceived);
        lifetime.Follow(videos, nameof(videos.onAdReady), HandleAdReady);
        lifetime.Follow(videoAdMultiplier, nameof(videoAdMultiplier.onVideoAdMultiplierBecameActive), HandleMultiplierChanged);
        lifetime.Follow(app, nameof(app.PauseChanged), UpdateTelevision);
        HandleMultiplierChanged(videoAdMultiplier.isActive);
    }

    private void UpdateTelevision() => adButton.MultiplierActivated(videoAdMultiplier.isActive, skip: true);

    private void ShowPrompt(bool isRewardDialog)
    {
        if (videoAdPromptDialog is { IsAlive: true })
            return;

        if (!isRewardDialog)
            SendTrackwellEvent(UIEventTypes.VIDEO_AD_WINDOW_OPENED);
        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
        services.ShowDialog<VideoAdPromptDialog>(dialog =>
        {
            videoAdPromptDialog = dialog;
            dialog.Init(services, videoAdMultiplier, content, WatchVideo, isRewardDialog);
            dialog.onClosePress += ClosePrompt;
        });
    }

    private void ClosePrompt()
    {
        if (videoAdPromptDialog is { IsAlive: true } open)
            services.CloseDialog(open);
        videoAdPromptDialog = null;
    }

    /// <summary>The spinner needs no time limit of its own: the manager reports a video that doesn't come.</summary>
    private void WatchVideo()
    {
        waitForVideo?.End();
        waitForVideo = lifetime.Nested();
        waitForVideo.ShowSpinner(services);
        SendTrackwellEvent(UIEventTypes.VIDEO_AD_STARTED);
        services.StartVideo(VideoAdRewardType.Multiplier);
        ClosePrompt();
    }

    private void HandleAdOpened(VideoAdRewardType rewardType)
    {
        if (rewardType == VideoAdRewardType.Multiplier)
            waitForVideo?.End();
    }

    private void HandleAdClosed(VideoAdRewardType rewardType)
    {
        if (rewardType == VideoAdRewardType.Multiplier)
            ShowPrompt(isRewardDialog: true);
    }

    private void HandleRewardReceived(VideoAdRewardType rewardType, string rewardName, float amount)
    {
        if (rewardType != VideoAdRewardType.Multiplier)
            return;

        videoAdMultiplier.AddTime(AdMultiplierAwardReason.AdViewed);
        SendTrackwellEvent(UIEventTypes.VIDEO_AD_COMPLETE);
    }

    private void HandleAdFailedToShow(VideoAdRewardType rewardType, string message)
    {
        SendTrackwellEvent(UIEventTypes.VIDEO_AD_UNAVAILABLE);
        if (rewardType != VideoAdRewardType.Multiplier)
            return;

        waitForVideo?.End();
        services.ShowNoAdAvailableDialog(() =>
        {
            SendTrackwellEvent(UIEventTypes.VIDEO_AD_ERROR_CREDIT);
            videoAdMultiplier.AddTime(AdMultiplierAwardReason.AdFailedToLoad);
            SendTrackwellEvent(UIEventTypes.VIDEO_AD_WINDOW_CLOSED);
        });
    }

    private void HandleAdReady(VideoAdRewardType rewardType, bool ready)
    {
        if (rewardType == VideoAdRewardType.Multiplier)
            adButton.SetTV(ready);
    }

    private void HandleMultiplierChanged(bool isActive)
    {
        adButton.MultiplierActivated(isActive, skip: false);
        videoAdMultiplierStatus.HandleVideoAdActiveChanged(isActive);
    }

    private void SendTrackwellEvent(string type) => content.ReportVideo(type, UIEventRewardTypes.MULTIPLIER);
}

/// <summary>The television in the currency bar. It is on while a video can be watched.</summary>
public sealed class AdButton : Component
{
    [Authored]
    private SceneObject tvOn = null!;

    [Authored]
    private SceneObject tvOff = null!;

    [Authored]
    private SceneObject dancingFigure = null!;

    [Authored]
    private Animator boostAnimator = null!;

    private bool? shownAsActive;

    public event Action? onPress;

    [Authored]
    public TzoButton button { get; private set; } = null!;

    public void Init(bool adAvailable)
    {
        button.onClick += () => onPress?.Invoke();
        SetTV(adAvailable);
    }

    public void SetTV(bool status)
    {
        tvOn.IsActiveSelf = dancingFigure.IsActiveSelf = status;
        tvOff.IsActiveSelf = !status;
    }

    /// <param name="skip">Shows the state without its animation.</param>
    public void MultiplierActivated(bool isActive, bool skip)
    {
        if (skip && isActive == shownAsActive)
            return;

        shownAsActive = isActive;
        boostAnimator.Object.IsActiveSelf = isActive;
        if (isActive && boostAnimator.IsRunning)
            boostAnimator.Play(skip ? "Skip" : "MultiplierActivated");
    }
}

/// <summary>Marks the television while a video can be watched.</summary>
public sealed class AdMultiplierBadgeController : BaseBadgeController
{
    private IVideoAdsManager videos = null!;

    public void Init(IVideoAdsManager videoAdsManager)
    {
        videos = videoAdsManager;
        lifetime.Follow(videos.videoAdMultiplier!, nameof(VideoAdMultiplier.onVideoAdMultiplierBecameActive), UpdateCount);
        lifetime.Follow(videos, nameof(videos.onAdReady), HandleAdReady);
        Init();
        initialized = true;
    }

    public override void UpdateCount() => count = videos.IsReady(VideoAdRewardType.Multiplier) ? 1 : 0;

    protected override void OnCountChanged() => showBadge = count > 0;

    private void HandleAdReady(VideoAdRewardType rewardType, bool ready)
    {
        if (rewardType == VideoAdRewardType.Multiplier)
            count = ready ? 1 : 0;
    }
}

/// <summary>The factor on the television's screen, and the time left below it.</summary>
public sealed class VideoAdMultiplierStatusUpdater : Component, IUpdateable
{
    [Authored]
    private Label factorText = null!;

    [Authored]
    private Label timeText = null!;

    private VideoAdMultiplier multiplier = null!;
    private long shownSeconds = -1;

    public void Init(VideoAdMultiplier multiplier) => this.multiplier = multiplier;

    public void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
        if (Object.IsActive && multiplier.isActive && multiplier.remainingVideoAdMultiplierDuration / 1000 != shownSeconds)
            UpdateText();
    }

    public void HandleVideoAdActiveChanged(bool isActive) => UpdateText();

    public void UpdateText()
    {
        var left = multiplier.remainingVideoAdMultiplierDuration;
        shownSeconds = left / 1000;
        factorText.Text = left > 0 ? $"x{multiplier.factorText}" : "";
        timeText.Text = left > 0 ? TimeFormatter.TimeFormat(left, toMinExpression: true) : "";
    }
}
