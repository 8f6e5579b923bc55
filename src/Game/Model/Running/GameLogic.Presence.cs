using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>The player leaves the game and comes back to it.</summary>
public sealed partial class GameLogic
{
    private const int NewsAmount = 5;
    private const int SeasonsBeforeNews = 4;

    private static readonly TimeSpan LongEnoughForCover = TimeSpan.FromMinutes(2);

    private readonly OfflineEarnings earnings = new(services);
    private readonly ServerClockCheck clockCheck = new(services.backendManager);
    private readonly DeviceClockWatch clockWatch = new(services.backendManager);
    private DateTime? backgroundTimestamp;
    private DateTime lastFrame;
    private bool hasShownNews;
    private bool isWelcomingBack;
    private bool hasScreens;
    private bool isReady;

    /// <summary>
    /// Raised when the last welcome dialog is closed and the player can play; also after each return to the game.
    /// </summary>
    public static event EventHandler? OnGameReady
    {
        add => Heard.GameReady += value;
        remove => Heard.GameReady -= value;
    }

    /// <summary>The player leaves the game, true, or comes back to it.</summary>
    public event Action<bool>? onPause;

    public Action? onShowTitle { get; set; }

    public Action? onHideTitle { get; set; }

    public bool hasOfflineGains => earnings.currencyGains > 0;

    public bool wasOfflineForIdlePeriod => earnings.duration.TotalSeconds > idleStateTimePeriod;

    private static Listeners Heard => Stage.Current.Get<Listeners>();

    private static AppState App => Stage.Current.Get<AppState>();

    /// <summary>Whether the times of server replies correct the game's clock.</summary>
    public void ToggleServerTimeManipulation(bool status) => services.backendManager.allowServerTimeUpdates = status;

    public void OnApplicationPause(bool pauseStatus)
    {
        if (pauseStatus)
            GoToBackground();
        else
            ComeToForeground();
    }

    /// <summary>The player changes between the main game and an event: the time away counts for the one that is left.</summary>
    public void OnSwitchGameMode(bool isLeavingEvent)
    {
        services.userData.ForceSave();
        VantorPlayerPrefs.SetApplicationLastViewedTime(services.timerService, isLeavingEvent);
    }

    public void OnApplicationFocus(bool hasFocus) => services.userData.ForceSave();

    public void OnApplicationQuit()
    {
        services.userData.ForceSave();
        if (!App.IsPaused) // else the player left when the window was minimised
            StoreLastViewedTime();
        onPause?.Invoke(true);
    }

    /// <summary>
    /// The game's time jumps between two frames when the lid was shut: the player was away. Also called as soon as the server has told
    /// the time, before anything that ends now lets the schemes collect.
    /// </summary>
    public void NoticeSleep()
    {
        var before = lastFrame;
        lastFrame = services.timerService.now;
        var asleep = (lastFrame - before).TotalSeconds - Stage.Current.Clock.UnscaledDelta;
        if (!isDataLoaded || asleep <= idleStateTimePeriod || App.HasQuit) // nobody would see a welcome while the game saves and ends
            return;

        VantorPlayerPrefs.SetApplicationLastViewedTime(before, IsInEvent());
        Resume();
    }

    private void GoToBackground()
    {
        backgroundTimestamp = DeviceTime.UtcNow;
        services.backendManager.allowServerTimeUpdates = false;
        StoreLastViewedTime();
        services.actionManager.onQueueSent -= NotePresence;
        Trackwell.Instance.SendEvent(new SessionEndEvent("", "", "Lost Focus"));
        onPause?.Invoke(true);
        services.actionManager.TryProcessQueue(null);
    }

    private void ComeToForeground()
    {
        if (backgroundTimestamp is { } left && (DeviceTime.UtcNow - left).Duration() > LongEnoughForCover)
            onShowTitle?.Invoke();

        Trackwell.Instance.SendEvent(new SessionBeginEvent());
        TellReady();
        if (isDataLoaded)
            Resume();
        onPause?.Invoke(false); // offers that end now let the schemes collect, so their takings are counted first
    }

    private void Resume()
    {
        lastFrame = services.timerService.now;
        earnings.MeasureAbsence(VantorPlayerPrefs.ApplicationLastViewedTime(IsInEvent()));
        earnings.Compute(content!.currentSeason);
        services.timerService.CatchUp(static listener => listener is ProductionState); // before an x2 that was counted ends
        StoreLastViewedTime();
        services.actionManager.onQueueSent -= NotePresence;
        services.actionManager.onQueueSent += NotePresence;
        Greet();
        clockCheck.Run(isOutOfSync =>
        {
            if (!isOutOfSync)
                onHideTitle?.Invoke();
            else if (onHardReset is not null)
                onHardReset();
            else
                screens.ShowErrorDialog(true, BackendResponseError.NetworkTimeout, () => { });
        });
    }

    /// <summary>Called with each batch. After a crash, the time of play would otherwise count as time away.</summary>
    private void NotePresence(List<IAction> actions) => StoreLastViewedTime();

    private void StoreLastViewedTime()
    {
        if (isDataLoaded) // else the player's last absence hasn't been counted yet
            VantorPlayerPrefs.SetApplicationLastViewedTime(services.timerService, IsInEvent());
    }

    /// <summary>
    /// Shows one after the other what was earned, thanks for a social follow, and news. Then the player can play.
    /// </summary>
    private void Greet()
    {
        if (!hasOfflineGains || !wasOfflineForIdlePeriod)
        {
            if (!isWelcomingBack)
                GreetFurther();
            return;
        }

        isWelcomingBack = true;
        var (gains, schemes) = (earnings.currencyGains, earnings.schemes);
        earnings.ForgetGains();
        screens.ShowWelcomeBack(earnings.duration, gains, schemes, () =>
        {
            isWelcomingBack = false;
            GreetFurther();
        });
    }

    private void GreetFurther() =>
        screens.ShowSocialReward(() =>
        {
            if (hasShownNews || !IsReadyForNews())
            {
                TellReady();
                return;
            }

            hasShownNews = true;
            screens.ShowTitleNews(NewsAmount, TellReady);
        });

    /// <summary>At a start without a welcome, the player is ready before the screens are.</summary>
    private void TellReady()
    {
        isReady = true;
        if (hasScreens)
            Heard.GameReady?.Invoke(this, EventArgs.Empty);
    }

    private bool IsReadyForNews() =>
        content is not null
        && (
            content.vantorContentData.isEvent
            || content.contentSavedData.playthroughAmounts.ElementAtOrDefault(SeasonsBeforeNews - 1) > 0
        );

    private sealed class Listeners
    {
        public EventHandler? GameReady { get; set; }
    }
}
