using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>
/// Runs the game from the moment at which all services exist until the next restart: loads the player's content through the
/// server, plays it, and settles the time whenever the player comes back.
/// </summary>
public sealed class GameLogic(GameServices services, IGameScreens screens, double idleStateTimePeriod)
{
    private const int LOAD_EPISODE_RETRIES = 3;
    private const int NewsAmount = 5;
    private const int SeasonsBeforeNews = 4;

    private static readonly TimeSpan LongEnoughForCover = TimeSpan.FromMinutes(2);

    private readonly OfflineEarnings earnings = new(services);
    private readonly ServerClockCheck clockCheck = new(services.backendManager);
    private IBackendAction? beginContentAction;
    private readonly DeviceClockWatch clockWatch = new(services.backendManager);
    private VantorContentData? contentData;
    private DateTime? backgroundTimestamp;
    private int loadEpisodeRetries;
    private bool hasShownNews;
    private bool isWelcomingBack;

    /// <summary>
    /// Raised when the last welcome dialog is closed and the player can play; also after each return to the game.
    /// </summary>
    public static event EventHandler? OnGameReady
    {
        add => Heard.GameReady += value;
        remove => Heard.GameReady -= value;
    }

    public event Action? onBeforeContentLoad;

    public event Action? onContentLoadRequestSent;

    public event Action? onContentLoadReceived;

    public event Action? onLoadEpisodeStart;

    public event Action? onLoadEpisodeComplete;

    public event Action? onScreenControllerLoaded;

    /// <summary>Everything is loaded, including the season's story.</summary>
    public event OnContentLoadHandler? onAfterContentLoad;

    /// <summary>The player leaves the game, true, or comes back to it.</summary>
    public event Action<bool>? onPause;

    /// <summary>The game can't go on from here and has to start again.</summary>
    public Action? onHardReset { get; set; }

    public Action? onShowTitle { get; set; }

    public Action? onHideTitle { get; set; }

    public VantorContent? content { get; private set; }

    public bool isDataLoaded => content is not null;

    public bool hasOfflineGains => earnings.currencyGains > 0;

    public bool wasOfflineForIdlePeriod => earnings.duration.TotalSeconds > idleStateTimePeriod;

    private static Listeners Heard => Stage.Current.Get<Listeners>();

    /// <summary>
    /// Sends the actions that are still queued. Then the server answers with everything that it keeps of the player.
    /// </summary>
    public void LoadContent(string contentId)
    {
        contentData = services.dataManager.GetData<VantorContentData>(contentId);
        clockWatch.Start();
        services.actionManager.onServerGoalCorrection += HandleGoalCorrection;
        services.actionManager.ForceProcessQueue(sends =>
        {
            if (sends)
                services.actionManager.onResponsesProcessed += BeginContentAfterReply;
            else
                BeginContent();
        });
    }

    public void Cleanup()
    {
        screens.Cleanup();
        clockWatch.Stop();
        services.actionManager.onResponsesProcessed -= BeginContentAfterReply;
        services.actionManager.onQueueSent -= HandleBeginContentSent;
        services.actionManager.onQueueSent -= NotePresence;
        services.actionManager.onResponsesProcessed -= HandleBeginContentReply;
        services.actionManager.onServerGoalCorrection -= HandleGoalCorrection;
        content?.UnloadContent();
        content = null;
        contentData = null;
        backgroundTimestamp = null;
        isWelcomingBack = false;
    }

    public bool IsInEvent()
    {
        if (services.dataManager.HasData<VantorContentData>(services.userData.contentId))
            return services.dataManager.GetData<VantorContentData>(services.userData.contentId).isEvent;

        Debug.LogError("IsInEvent method called but Vantor Content Data was missing");
        return false;
    }

    /// <summary>Whether the times of server replies correct the game's clock.</summary>
    public void ToggleServerTimeManipulation(bool status) => services.backendManager.allowServerTimeUpdates = status;

    /// <summary>Stops waiting for the server's time after a return to the game. The next return settles the time away.</summary>
    public void PurgeWaitForData() => clockWatch.ForgetCallback();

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
        StoreLastViewedTime();
        onPause?.Invoke(true);
    }

    private void BeginContentAfterReply(List<IBackendAction> actions)
    {
        services.actionManager.onResponsesProcessed -= BeginContentAfterReply;
        BeginContent();
    }

    /// <summary>Until the server has answered, no other action may run: the answer would overwrite what it did.</summary>
    private void BeginContent()
    {
        if (contentData is null)
            return;

        onBeforeContentLoad?.Invoke();
        beginContentAction = new VantorBeginContentAction(services.timerService, services.userData, contentData.id);
        services.actionManager.onQueueSent += HandleBeginContentSent;
        services.actionManager.onResponsesProcessed += HandleBeginContentReply;
        services.actionManager.QueueAction(beginContentAction);
        services.actionManager.StopAcceptingActions();
    }

    private void HandleBeginContentSent(List<IAction> actions)
    {
        if (!actions.Contains(beginContentAction!))
            return;

        services.actionManager.onQueueSent -= HandleBeginContentSent;
        onContentLoadRequestSent?.Invoke();
    }

    private void HandleBeginContentReply(List<IBackendAction> actions)
    {
        if (!actions.Contains(beginContentAction!))
            return;

        services.actionManager.onResponsesProcessed -= HandleBeginContentReply;
        services.actionManager.ResumeAcceptingActions();
        onContentLoadReceived?.Invoke();
        loadEpisodeRetries = 0;
        onLoadEpisodeStart?.Invoke();
        LoadEpisode();
    }

    private VantorContentSavedData GetContentSavedData()
    {
        var saved = (VantorContentSavedData)services.userData.GetSavedData<IContentData>(contentData!.id, services.dataManager);
        saved.Init(services.timerService);
        return saved;
    }

    private void LoadEpisode()
    {
        var saved = GetContentSavedData();
        if (contentData!.GetSeasonDataId(saved.currentSeasonIndex, saved) is { } episodeId)
            services.contentManager.LoadEpisodeData(episodeId, HandleLoadEpisodeError, BuildContent);
        else
            BuildContent(); // the last season is over
    }

    private void HandleLoadEpisodeError(string error)
    {
        Debug.LogError($"Could not load Episode Data: {error}");
        if (loadEpisodeRetries >= LOAD_EPISODE_RETRIES)
        {
            screens.ShowErrorDialog(true, BackendResponseError.NetworkError, () => onHardReset?.Invoke());
            return;
        }

        screens.ShowErrorDialog(false, BackendResponseError.ConnectionLoss, () =>
        {
            loadEpisodeRetries++;
            if (content is not null)
                content.RetryLoadSeason();
            else if (contentData is not null)
                LoadEpisode();
        });
    }

    private void BuildContent()
    {
        onLoadEpisodeComplete?.Invoke();
        if (contentData is null)
            return; // the game has started again meanwhile

        earnings.MeasureAbsence(VantorPlayerPrefs.ApplicationLastViewedTime(IsInEvent()));
        if (wasOfflineForIdlePeriod)
            earnings.RememberStartTimes();

        var built = (VantorContent)
            contentData.CreateContent(
                services.userData,
                services.contentManager,
                services.rewardManager,
                services.currencyManager,
                services.economy,
                services.dataManager,
                services.actionManager,
                services.timerService,
                services.difficultyManager,
                GetContentSavedData()
            );
        content = built;
        screens.SetupVideoAdMultiplier(built);
        built.onEpisodeLoadFailed += HandleLoadEpisodeError;
        built.onEpisodeLoadSuccess += HandleNextSeason;
        built.LoadContent();
        services.rewardManager.LoadContent(built);

        _ = new Task(HandOverToScreens(built));
        Resume();
        screens.ShowTerms();
        Trackwell.Instance.SendEvent(new SessionBeginEvent());
    }

    /// <summary>Waits a frame, so that the title screen doesn't stand still for the time away and the screens at once.</summary>
    private IEnumerator HandOverToScreens(VantorContent built)
    {
        yield return null;
        if (content != built)
            yield break;

        var isLoaded = false;
        screens.LoadContent(built, () => isLoaded = true);
        do yield return null;
        while (!isLoaded && content == built);

        if (content != built)
            yield break;

        onScreenControllerLoaded?.Invoke();
        onAfterContentLoad?.Invoke(contentData!.id);
        services.userData.isNew = false;
    }

    private void HandleNextSeason()
    {
        loadEpisodeRetries = 0;
        services.rewardManager.LoadContent(content!);
    }

    private void HandleGoalCorrection(string id, int slotIndex, int goalIndex, double value) =>
        content?.currentEpisode?.ApplyServerCorrection(id, slotIndex, goalIndex, value);

    private void GoToBackground()
    {
        backgroundTimestamp = DeviceTime.UtcNow;
        services.backendManager.allowServerTimeUpdates = false;
        StoreLastViewedTime();
        services.actionManager.onQueueSent -= NotePresence;
        Trackwell.Instance.SendEvent(new SessionEndEvent("", "", "Lost Focus"));
        PurgeWaitForData();
        onPause?.Invoke(true);
        services.actionManager.TryProcessQueue(null);
    }

    private void ComeToForeground()
    {
        if (backgroundTimestamp is { } left && (DeviceTime.UtcNow - left).Duration() > LongEnoughForCover)
            onShowTitle?.Invoke();

        Trackwell.Instance.SendEvent(new SessionBeginEvent());
        onPause?.Invoke(false);
        TellReady();
        if (isDataLoaded)
            clockWatch.WhenSettled(Resume);
    }

    private void Resume()
    {
        earnings.MeasureAbsence(VantorPlayerPrefs.ApplicationLastViewedTime(IsInEvent()));
        earnings.Compute(content!.currentSeason);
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
        if (content is null || clockWatch.HasCallback)
            return; // the player's last absence hasn't been settled yet

        VantorPlayerPrefs.SetApplicationLastViewedTime(services.timerService, IsInEvent());
    }

    /// <summary>
    /// Shows one after the other what was earned, thanks for a social follow, and news. Then the player can play.
    /// </summary>
    private void Greet()
    {
        if (isWelcomingBack)
            return;

        if (!hasOfflineGains || !wasOfflineForIdlePeriod)
        {
            GreetFurther();
            return;
        }

        isWelcomingBack = true;
        screens.ShowWelcomeBack(earnings.duration, earnings.TakeGains(), earnings.schemes, () =>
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

    private void TellReady() => Heard.GameReady?.Invoke(this, EventArgs.Empty);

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
