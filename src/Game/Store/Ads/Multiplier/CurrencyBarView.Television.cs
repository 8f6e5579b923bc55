/*
 * Runs the television in the currency bar. A tap opens the prompt, its button leads to WatchVideo,
 * and the manager's events then take over: opening ends the spinner, the reward adds time, and
 * closing brings the prompt back as a reward dialog. If no video opens, a dialog is shown whose
 * callback credits the time all the same. InitTelevision has to run before any of this, and what
 * it follows is bound to the view's lifetime.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The television: from its tap through prompt and video to the multiplier's time.</summary>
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
        // A content must have been loaded by now, otherwise this is null.
        videoAdMultiplier = videos.videoAdMultiplier!;
        adButton.Init(videos.IsReady(VideoAdRewardType.Multiplier));
        adButton.onPress += () => ShowPrompt(isRewardDialog: false);
        adMultiplierBadgeController.Init(videos);
        // Must come before the first HandleMultiplierChanged, which makes the updater read the
        // multiplier.
        videoAdMultiplierStatus.Init(videoAdMultiplier);
        lifetime.Update(services.globalUpdateManager, videoAdMultiplierStatus);

        lifetime.Follow(videos, nameof(videos.onAdOpened), HandleAdOpened);
        lifetime.Follow(videos, nameof(videos.onAdClosed), HandleAdClosed);
        lifetime.Follow(videos, nameof(videos.onAdFailedToShow), HandleAdFailedToShow);
        lifetime.Follow(videos, nameof(videos.onRewardReceived), HandleRewardReceived);
        lifetime.Follow(videos, nameof(videos.onAdReady), HandleAdReady);
        lifetime.Follow(videoAdMultiplier, nameof(videoAdMultiplier.onVideoAdMultiplierBecameActive), HandleMultiplierChanged);
        lifetime.Follow(app, nameof(app.PauseChanged), UpdateTelevision);
        // Sets the first state by hand: with no time left and none before, reading isActive raises
        // no event, and the boost and the labels would keep their authored look.
        HandleMultiplierChanged(videoAdMultiplier.isActive);
    }

    /// <summary>
    /// Reading isActive may itself raise the change event. HandleMultiplierChanged then plays the
    /// animation first, and this call finds the state already shown and returns.
    /// </summary>
    private void UpdateTelevision() => adButton.MultiplierActivated(videoAdMultiplier.isActive, skip: true);

    private void ShowPrompt(bool isRewardDialog)
    {
        // One prompt at a time; a second tap or a closing video doesn't stack another on top.
        if (videoAdPromptDialog is { IsAlive: true })
            return;

        // Counts windows the player opened, not those that follow a video.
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
        // Ends the spinner of an earlier attempt, so that two never overlap.
        waitForVideo?.End();
        // Nested in the view's lifetime, so that the spinner can be ended on its own by the
        // handlers below.
        waitForVideo = lifetime.Nested();
        waitForVideo.ShowSpinner(services);
        SendTrackwellEvent(UIEventTypes.VIDEO_AD_STARTED);
        VantorPlayerPrefs.IncrementAdsViewedCount();
        services.videoAdsManager.Show(VideoAdRewardType.Multiplier);
        ClosePrompt();
    }

    private void HandleAdOpened(VideoAdRewardType rewardType)
    {
        // The manager also shows videos for other rewards, so each handler that changes the
        // television checks the type first.
        if (rewardType == VideoAdRewardType.Multiplier)
            waitForVideo?.End();
    }

    private void HandleAdClosed(VideoAdRewardType rewardType)
    {
        // Comes back after every closed multiplier video, whether or not a reward was received.
        if (rewardType == VideoAdRewardType.Multiplier)
            ShowPrompt(isRewardDialog: true);
    }

    private void HandleRewardReceived(VideoAdRewardType rewardType, string rewardName, float amount)
    {
        if (rewardType != VideoAdRewardType.Multiplier)
            return;

        // Time is added here and not on closing, so a video closed without a reward gives nothing.
        videoAdMultiplier.AddTime(AdMultiplierAwardReason.AdViewed);
        SendTrackwellEvent(UIEventTypes.VIDEO_AD_COMPLETE);
    }

    private void HandleAdFailedToShow(VideoAdRewardType rewardType, string message)
    {
        SendTrackwellEvent(UIEventTypes.VIDEO_AD_UNAVAILABLE);
        if (rewardType != VideoAdRewardType.Multiplier)
            return;

        // HandleAdOpened won't come for this attempt, so the spinner has to be ended here.
        waitForVideo?.End();
        // The credit is given in the callback, not at once, and with its own reason, which tells
        // it from a watched video.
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
        // A real change plays the animation, whereas UpdateTelevision only restores the state.
        adButton.MultiplierActivated(isActive, skip: false);
        videoAdMultiplierStatus.HandleVideoAdActiveChanged(isActive);
    }

    private void SendTrackwellEvent(string type) => content.ReportVideo(type, UIEventRewardTypes.MULTIPLIER);
}
