using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Tells a returning player what the autopilots have earned, which they pay by themselves. A video, or the lack of one,
/// pays a bonus on top.
/// </summary>
public sealed class WelcomeBackPresentation : LivingPresentation
{
    public const float DEFAULT_MAX_IDLE_TIME = 1036800;
    public const float DEFAULT_OFFLINE_AD_MULTIPLIER = 2;

    private const VideoAdRewardType Video = VideoAdRewardType.OfflineMultiplier;

    private readonly bool isInEvent;
    private readonly float maxIdleTime;
    private readonly float offlineAdMultiplierFactor;

    /// <summary>From the first dialog's opening until the player has left it or earned the bonus.</summary>
    private readonly Lifetime offering;

    private OfflineAdInformation[] offlineAdInfoList = [];
    private double currencyEarned;
    private TimeSpan timeIdledFor;
    private WelcomeBackDialog? welcomeBackDialog;
    private WelcomeBackCollectDialog? welcomeBackCollectDialog;
    private Action? afterWelcomeDialog;
    private bool hasCollected;

    public WelcomeBackPresentation(
        double currencyEarned,
        TimeSpan timeIdledFor,
        List<OfflineAdInformation> offlineAdInfoList,
        bool isInEvent,
        ScreenServices services
    )
        : base(services)
    {
        this.isInEvent = isInEvent;
        AddAbsence(currencyEarned, timeIdledFor, offlineAdInfoList);
        offering = lifetime.Nested();

        var videos = services.videoAdsManager;
        (maxIdleTime, offlineAdMultiplierFactor) = isInEvent
            ? LimitBonus(videos.eventMaxIdleTime, videos.eventOfflineAdMultiplier)
            : LimitBonus(videos.mainMaxIdleTime, videos.mainOfflineAdMultiplier);
    }

    /// <summary>The first dialog of a welcome has opened.</summary>
    public static event Action? onEntireAdFlowStarted
    {
        add => Stage.Current.Get<FlowListeners>().Started += value;
        remove => Stage.Current.Get<FlowListeners>().Started -= value;
    }

    /// <summary>Not raised if the presentation is cancelled.</summary>
    public event Action? onWelcomeBackPresentationClosed;

    public override PresentationType presentationType => PresentationType.WelcomeBack;

    /// <summary>The video's service has reported a failure, so the dialog needn't wait any longer.</summary>
    public bool AdFailedToPlayFlag { get; private set; }

    /// <summary>What holds for such settings. A video never does less than double.</summary>
    public static (float MaxIdleTime, float Multiplier) LimitBonus(float maxIdleTime, float multiplier) =>
        (maxIdleTime > 1 ? maxIdleTime : DEFAULT_MAX_IDLE_TIME, Math.Max(multiplier, DEFAULT_OFFLINE_AD_MULTIPLIER));

    /// <summary>All that is left is to close.</summary>
    public bool IsAnswered => hasCollected || afterWelcomeDialog == Finish;

    public void DisableAdFailedToPlayFlag() => AdFailedToPlayFlag = false;

    public bool IsWelcomeBackDialogActive() => welcomeBackDialog is { IsAlive: true };

    public bool IsWelcomeBackCollectActive() => welcomeBackCollectDialog is { IsAlive: true };

    public void AddAbsence(double currencyEarned, TimeSpan timeIdledFor, List<OfflineAdInformation> offlineAdInfoList)
    {
        var schemes = this.offlineAdInfoList.Concat(offlineAdInfoList.Where(scheme => scheme.count > 0));
        this.offlineAdInfoList =
        [
            .. schemes.GroupBy(scheme => scheme.business).Select(absences => absences.Aggregate(OfflineAdInformation.Add)),
        ];
        UpdatePresentationValues(Amounts.Finite(this.currencyEarned + currencyEarned), this.timeIdledFor + timeIdledFor);
    }

    public void UpdatePresentationValues(double currencyEarned, TimeSpan timeIdledFor)
    {
        (this.currencyEarned, this.timeIdledFor) = (currencyEarned, timeIdledFor);
        if (IsWelcomeBackDialogActive())
            welcomeBackDialog!.SetIdleValues(CountTakings(), timeIdledFor);
        if (IsWelcomeBackCollectActive())
            welcomeBackCollectDialog!.SetIdleValues(CountTakings());
    }

    public int CalculateCountForBonus(OfflineAdInformation adInfo) =>
        adInfo.CountBonus(offlineAdMultiplierFactor, maxIdleTime, services.economy);

    /// <summary>The player gets the bonus all the same. Does nothing once the offer has had an outcome.</summary>
    public void ShowNoAdAvailableDialog() =>
        EndOffer(UIEventTypes.VIDEO_AD_UNAVAILABLE, () => services.ShowNoAdAvailableDialog(CreditMissingVideo));

    protected override void Begin()
    {
        if (services.actionManager.canAddToQueue)
            Welcome();
        else
            Cancel(); // the fair has closed, and pays no bonus any more
    }

    private void Welcome() =>
        ShowDialog<WelcomeBackDialog>(
            (dialog, close) =>
            {
                welcomeBackDialog = dialog;
                dialog.Init(this, CountTakings(), timeIdledFor, TimeSpan.FromSeconds((int)maxIdleTime), services);
                dialog.onWatchAdButtonPressed += WatchVideo;
                dialog.onClosePress += () => EndOffer(UIEventTypes.VIDEO_AD_WINDOW_CLOSED, Finish);
                offering.OnEnd(() =>
                {
                    if (afterWelcomeDialog is not null)
                        close();
                });
                FollowVideos(dialog);
                SendTrackwellEvent(UIEventTypes.VIDEO_AD_WINDOW_OPENED);
                Stage.Current.Get<FlowListeners>().Started?.Invoke();
            },
            onGone: () =>
            {
                if (!lifetime.HasEnded)
                    afterWelcomeDialog?.Invoke();
            }
        );

    private Takings CountTakings()
    {
        var bonus = offlineAdInfoList.Sum(scheme =>
            CalculateCountForBonus(scheme) * services.economy.GetPayout(scheme.business!, true)
        );
        return new(currencyEarned, Amounts.Finite(bonus), offlineAdMultiplierFactor);
    }

    private void FollowVideos(WelcomeBackDialog dialog)
    {
        var videos = services.videoAdsManager;
        offering.Follow(videos, nameof(videos.onAdReady), HandleAdReady);
        offering.Follow(videos, nameof(videos.onAdOpened), dialog.StopSpinnerTimer);
        offering.Follow(videos, nameof(videos.onAdClosed), dialog.OfferAgain);
        offering.Follow(videos, nameof(videos.onAdFailedToShow), HandleAdFailedToShow);
        offering.Follow(videos, nameof(videos.onAdFailedToPlay), HandleAdFailedToPlay);
        offering.Follow(videos, nameof(videos.onRewardReceived), HandleRewardReceived);
    }

    private void WatchVideo()
    {
        if (offering.HasEnded)
            return;

        welcomeBackDialog!.StartSpinnerTimer();
        SendTrackwellEvent(UIEventTypes.VIDEO_AD_STARTED);
        services.StartVideo(Video);
    }

    private void HandleAdReady(VideoAdRewardType type, bool isReady)
    {
        if (type is Video)
            welcomeBackDialog!.SetAdReady();
    }

    private void HandleAdFailedToPlay(VideoAdRewardType type, string reason) => AdFailedToPlayFlag |= type is Video;

    private void HandleAdFailedToShow(VideoAdRewardType type, string reason)
    {
        if (type is Video)
            ShowNoAdAvailableDialog();
    }

    private void HandleRewardReceived(VideoAdRewardType type, string rewardName, float amount)
    {
        if (type is Video)
            EndOffer(UIEventTypes.VIDEO_AD_COMPLETE, ShowCollectionDialog);
    }

    /// <summary>The first outcome counts: a second report of the video, or a second click, does nothing.</summary>
    private void EndOffer(string uiEventType, Action next)
    {
        if (offering.HasEnded)
            return;

        SendTrackwellEvent(uiEventType);
        afterWelcomeDialog = next;
        if (next != Finish)
            CollectBeforeEnd();
        offering.End();
    }

    private void CreditMissingVideo()
    {
        if (lifetime.HasEnded)
            return;

        SendTrackwellEvent(UIEventTypes.VIDEO_AD_ERROR_CREDIT);
        ShowCollectionDialog();
    }

    private void ShowCollectionDialog() =>
        ShowDialog<WelcomeBackCollectDialog>(
            (dialog, close) =>
            {
                welcomeBackCollectDialog = dialog;
                dialog.Init(CountTakings(), services);
                dialog.onClosePress += () =>
                {
                    if (hasCollected)
                        return;

                    CollectBonus();
                    close();
                };
            },
            onGone: Finish
        );

    /// <summary>The game may end or start again before the dialog that pays the bonus has come, or during the video.</summary>
    private void CollectBeforeEnd()
    {
        var app = Stage.Current.Get<AppState>();
        lifetime.Follow(app, nameof(app.Quitting), CollectBonus);
        lifetime.Follow(services.screenController, nameof(ScreenController.OnRestart), CollectBonus);
        if (app.HasQuit)
            CollectBonus();
    }

    private void CollectBonus()
    {
        if (!hasCollected)
            FireCollectMultiplierAction();
        hasCollected = true;
    }

    private void FireCollectMultiplierAction()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.CASH_COLLECT);
        foreach (var scheme in offlineAdInfoList)
        {
            if (CalculateCountForBonus(scheme) is var count and > 0)
                services.actionManager.QueueAction(
                    new VantorCollectFromBusinessAction(
                        scheme.business!,
                        count,
                        services.currencyManager,
                        services.economy,
                        services.timerService,
                        skipTimeCheck: true
                    )
                );
        }
    }

    private void Finish()
    {
        if (lifetime.HasEnded)
            return;

        onWelcomeBackPresentationClosed?.Invoke();
        Complete();
    }

    private void SendTrackwellEvent(string uiEventType) =>
        UIEvent.Send(
            uiEventType,
            UIEventAdProviders.IronSource,
            (isInEvent ? "event_" : "") + UIEventRewardTypes.OFFLINE_ADS_MULTIPLIER
        );

    private sealed class FlowListeners
    {
        public Action? Started { get; set; }
    }
}
