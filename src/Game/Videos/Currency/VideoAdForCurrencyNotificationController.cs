using Tessaro.Engine;

namespace Vantor;

/// <summary>Raises the bubble when its time has come, and leads from its click through the video to the payout.</summary>
public sealed class VideoAdForCurrencyNotificationController(VantorContent content) : NotificationControllerBase
{
    private const float SpinnerDarkening = 0.66f;
    private const float LongestSpinnerSeconds = 7;

    private VideoAdForCurrencyData data = null!;
    private VideoAdGift gift = null!;
    private VideoAdForCurrencyNotificationView? bubble;
    private VideoAdForCurrencyDialog? dialog;
    private Lifetime? bubbleLifetime;
    private Lifetime? spinner;

    /// <summary>The bar doesn't show a payout until it has flown there.</summary>
    private Lifetime? heldBack;

    private bool isDebugBubble;
    private bool isPendingAnAdResult;
    private bool hasShownGift;

    public event Action? onEntireAdFlowStarted;

    private long NextAvailableTime => content.vantorContentSavedData.nextCurrencyAdTime;

    public override void Init(NotificationStackView stackView, ScreenServices services)
    {
        base.Init(stackView, services);
        data = services.dataManager.GetData<VideoAdForCurrencyData>(content.vantorContentData.videoAdForCurrencyId);
        gift = VideoAdGift.Of(data.rewardId, services);

        var videos = services.videoAdsManager;
        lifetime.Follow(videos, nameof(videos.onRewardReceived), HandleRewardReceived);
        lifetime.Follow(videos, nameof(videos.onAdClosed), RemoveSpinnerBlocker);
        lifetime.Follow(videos, nameof(videos.onAdFailedToShow), HandleAdFailedToShow);
        lifetime.Every(1, RaiseBubbleWhenReady);
        lifetime.OnEnd(() => CloseDialog(DialogRemoveParameters.AtOnce));
    }

    public bool IsFeatureEnabled() => services.IsFeatureEnabled(FeatureName.VideoAdForCurrency);

    public bool IsReadyForCollection() => TimeLeftForNextVideoAd() <= 0 && IsFeatureEnabled();

    /// <summary>In milliseconds.</summary>
    public double TimeLeftForNextVideoAd() => NextAvailableTime - services.timerService.GetUnixTimeStampInMilliseconds();

    public void ActivateAdsForCurrencyNotification(bool debug)
    {
        if (bubble is not null)
            return;

        isDebugBubble = debug;
        bubbleLifetime = lifetime.Nested();
        bubbleLifetime.OnEnd(() => bubble = null);
        bubble = AddBubble<VideoAdForCurrencyNotificationView>(bubbleLifetime);
        bubble.Init(gift, services);
        bubble.onPress += _ => ShowDialog();
    }

    public void DeactivateAdsForCurrencyNotification() => bubbleLifetime?.End();

    public void ShowDialog()
    {
        if (isDebugBubble || dialog is { IsAlive: true })
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
        ShowVideoAdForCurrencyDialog(isRewardDialog: false);
        Report(UIEventTypes.VIDEO_AD_WINDOW_OPENED);
    }

    public void ShowVideoAdForCurrencyDialog(bool isRewardDialog)
    {
        hasShownGift = true;
        onEntireAdFlowStarted?.Invoke();
        services.ShowDialog<VideoAdForCurrencyDialog>(
            shown =>
            {
                dialog = shown;
                shown.Init(services, gift, isRewardDialog);
                shown.onWatchVideoPress += Watch;
                shown.onTrashVideoPress += Trash;
                shown.onClaimPress += () => heldBack?.End();
                shown.onClosePress += () => CloseDialog(DialogRemoveParameters.Animated);
                if (!isRewardDialog)
                    shown.onClosePress += () => Report(UIEventTypes.VIDEO_AD_WINDOW_CLOSED);
            },
            DialogAddParameters.FreeFloating
        );
    }

    public void CollectAdForCurrency(AdMultiplierAwardReason reason)
    {
        if (!IsReadyForCollection())
            return;

        services.actionManager.QueueAction(
            new VantorCollectCurrencyFromVideoAdAction(
                content,
                data,
                reason,
                services.rewardManager,
                services.currencyManager,
                services.timerService,
                HoldBack
            )
        );
        DeactivateAdsForCurrencyNotification();
    }

    /// <summary>
    /// The spinner has a time limit: if the service opens a video and never reports its end, the player is paid.
    /// </summary>
    public void AddSpinnerBlocker(string? displayText, float darkenOpacity)
    {
        RemoveSpinnerBlocker();
        spinner = lifetime.Nested();
        spinner.ShowSpinner(services, displayText, darkenOpacity);
        spinner.After(LongestSpinnerSeconds, () => PayForVideo(VideoAdRewardType.Currency));
    }

    public void RemoveSpinnerBlocker() => spinner?.End();

    public void StartAdsForCurrencyDebug()
    {
        ActivateAdsForCurrencyNotification(debug: true);
        if (isDebugBubble)
            bubble!.ShowDebugMode(NextAvailableTime, services.timerService);
    }

    /// <summary>A cheat has moved the next offer.</summary>
    public void UpdateAdsForCurrencyTimer(double nextAvailableTime)
    {
        content.vantorContentSavedData.SetNextCurrencyAdTime((long)nextAvailableTime);
        if (isDebugBubble)
            bubble?.ShowDebugMode(nextAvailableTime, services.timerService);
        else
            DeactivateAdsForCurrencyNotification();
    }

    private void RaiseBubbleWhenReady()
    {
        if ((bubble is not null && !isDebugBubble) || !IsReadyForCollection())
            return;

        DeactivateAdsForCurrencyNotification();
        ActivateAdsForCurrencyNotification(debug: false);
    }

    private void CloseDialog(DialogRemoveParameters how)
    {
        if (dialog is { IsAlive: true } open)
            services.dialogManager.Remove(open, how, null);
        dialog = null;
    }

    private void Watch()
    {
        Report(UIEventTypes.VIDEO_AD_STARTED);
        AddSpinnerBlocker(null, SpinnerDarkening);
        isPendingAnAdResult = true;
        services.StartVideo(VideoAdRewardType.Currency);
    }

    private void Trash()
    {
        if (!IsReadyForCollection())
            return;

        Report(UIEventTypes.VIDEO_AD_TRASHED);
        services.actionManager.QueueAction(new VantorTrashVideoAdForCurrencyAction(content, data, services.timerService));
        DeactivateAdsForCurrencyNotification();
    }

    private void HandleRewardReceived(VideoAdRewardType rewardType, string rewardName, float amount) => PayForVideo(rewardType);

    private void PayForVideo(VideoAdRewardType rewardType)
    {
        if (!TryEndAttempt(rewardType))
            return;

        Report(UIEventTypes.VIDEO_AD_COMPLETE);
        CollectAdForCurrency(AdMultiplierAwardReason.AdViewed);
        ShowVideoAdForCurrencyDialog(isRewardDialog: true);
    }

    private void HandleAdFailedToShow(VideoAdRewardType rewardType, string message)
    {
        if (hasShownGift)
            Report(UIEventTypes.VIDEO_AD_UNAVAILABLE); // also for a video that was to pay something else
        if (!TryEndAttempt(rewardType))
            return;

        CollectAdForCurrency(AdMultiplierAwardReason.AdNotAvailable);
        services.ShowNoAdAvailableDialog(() =>
        {
            ShowVideoAdForCurrencyDialog(isRewardDialog: true);
            Report(UIEventTypes.VIDEO_AD_ERROR_CREDIT);
        });
    }

    private bool TryEndAttempt(VideoAdRewardType rewardType)
    {
        if (rewardType != VideoAdRewardType.Currency || !isPendingAnAdResult)
            return false;

        isPendingAnAdResult = false;
        RemoveSpinnerBlocker();
        return true;
    }

    private void HoldBack(RewardResult[] payout)
    {
        var flights = services.rewardAnimationManager;
        heldBack = lifetime.Nested();
        foreach (var line in payout)
        {
            var id = flights.CacheCurrencyModifierEvent(line);
            heldBack.OnEnd(() => flights.RemoveCachedCurrencyModifierEvent(line, id));
        }
    }

    private void Report(string eventType) => content.ReportVideo(eventType, $"{gift.Name}_{gift.Quantity}");
}

/// <summary>The bubble that offers currency for a video.</summary>
public sealed class VideoAdForCurrencyNotificationView : HomeNotificationViewBase
{
    [Authored]
    private Sprite icon = null!;

    [Authored]
    private Label label = null!;

    private Lifetime? countdown;

    public void Init(VideoAdGift gift, ScreenServices services)
    {
        Init();
        icon.Picture = gift.Icon;
    }

    /// <summary>Counts down to the next offer, in Unix milliseconds.</summary>
    public void ShowDebugMode(double availableTime, ITimerService timerService)
    {
        countdown?.End();
        countdown = lifetime.Nested();
        countdown.CountDown(label, () => (long)availableTime - timerService.GetUnixTimeStampInMilliseconds());
    }
}

[Authored]
public sealed class VideoAdForCurrencyNotificationViewData : ViewDataTemplate;

/// <summary>Throws the offer away unwatched.</summary>
public sealed class VantorTrashVideoAdForCurrencyAction(
    VantorContent content,
    IVideoAdCurrencyData data,
    ITimerService timerService
) : VantorCollectCurrencyFromVideoAdActionBase(content, data, timerService);
