using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>From the last queued actions to the screens of the running season.</summary>
public sealed partial class GameLogic
{
    private const int LOAD_EPISODE_RETRIES = 3;

    private IBackendAction? beginContentAction;
    private bool hasPlayersState;
    private int loadEpisodeRetries;

    public event Action? onBeforeContentLoad;

    public event Action? onContentLoadRequestSent;

    public event Action? onContentLoadReceived;

    public event Action? onLoadEpisodeStart;

    public event Action? onLoadEpisodeComplete;

    public event Action? onScreenControllerLoaded;

    /// <summary>Everything is loaded, including the season's story.</summary>
    public event OnContentLoadHandler? onAfterContentLoad;

    /// <summary>
    /// Sends the actions that are still queued. Then the server answers with everything that it keeps of the player.
    /// </summary>
    public void LoadContent(string contentId)
    {
        contentData = services.dataManager.GetData<VantorContentData>(contentId);
        clockWatch.Start();
        Stage.Current.Stepping += NoticeSleep;
        services.actionManager.onServerGoalCorrection += HandleGoalCorrection;
        services.actionManager.ForceProcessQueue(sends =>
        {
            if (sends)
                services.actionManager.onResponsesProcessed += BeginContentAfterReply;
            else
                BeginContent();
        });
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
        hasPlayersState = false;
        beginContentAction = new VantorBeginContentAction(services.timerService, services.userData, contentData.id, () =>
            hasPlayersState = true
        );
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
        if (!hasPlayersState)
        {
            // Going on would lose everything: the next batch would tell the server of an empty game.
            screens.ShowErrorDialog(true, BackendResponseError.MalformedData, () => onHardReset?.Invoke());
            return;
        }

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
        Log.Error($"Could not load Episode Data: {error}");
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
        hasScreens = true;
        if (isReady)
            TellReady();
    }

    private void HandleNextSeason()
    {
        loadEpisodeRetries = 0;
        services.rewardManager.LoadContent(content!);
    }
}
