using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Runs the timed events.</summary>
public interface IEventManager
{
    /// <summary>Whether an event's title screen is shown. Nothing is presented to the player meanwhile.</summary>
    bool IsEventTitleScreenActive { get; }
}

/// <summary>
/// Knows which timed events there are. In the alley it asks the server now and then; inside an event it waits for the end.
/// Its other parts lead into an event and out of it, and collect the prizes.
/// </summary>
public sealed partial class EventManager : IEventManager, ITimerListener
{
    public const string GET_EVENT_DATA_SERVICE_CALL = "service/getEvents";
    public const float GET_EVENT_DATA_POLL_INTERVAL = 900;
    public const string KEY_EVENT_DATA = "eventUrls";
    public const string KEY_EVENT_DATA_CONTENT_ID = "contentId";

    /// <summary>Inside an event the game must learn its end, so it asks again soon.</summary>
    private const float RetryInterval = 30;

    private readonly OrderedDictionary<string, ActiveEventData> _activeEventDatas = [];
    private Lifetime lifetime = new();
    private Lifetime? timer;
    private ScreenServices services = null!;
    private Action? hardResetCallback;
    private Action? onEventDataRetrieved;
    private Action<float>? onPreshowDownloadProgress;
    private Action? onEventDataLoaded;
    private bool hasAsked;
    private bool isInGame;

    public enum ContentType
    {
        None = -1,
        MainGame = 0,
        Event = 1,
    }

    /// <summary>The list has come with its pictures, or a claim has changed it.</summary>
    public event Action? onActiveEventsUpdated;

    /// <summary>A request for the list has ended without pictures: it failed, listed nothing, or they didn't come.</summary>
    public event Action? onEventListEnded;

    /// <summary>The game is about to change from one kind of content to the other.</summary>
    public event Action<ContentType, ContentType>? onSwitchGameMode;

    public bool IsEventTitleScreenActive { get; set; }

    /// <summary>By content id, in the server's order.</summary>
    public IReadOnlyDictionary<string, ActiveEventData> activeEventDatas => _activeEventDatas;

    private bool IsInEvent => services.userData.contentId != VantorLoadUtility.MAIN_GAME_CONTENT_ID;

    internal ActiveEventData? RunningEvent => _activeEventDatas.GetValueOrDefault(services.userData.contentId);

    /// <summary>Call this before the sign-in, because its reply lists the prizes that wait.</summary>
    public void Load(BackendManager backendManager, Action hardResetCallback)
    {
        lifetime = new Lifetime();
        this.hardResetCallback = hardResetCallback;
        lifetime.Follow(backendManager, nameof(backendManager.onEventMilestoneDataReceived), HandleEventMilestoneDataReceived);
    }

    /// <param name="onPreshowDownloadProgress">Called with the part of the pictures that has come, from 0 to 1.</param>
    /// <param name="onEventDataLoaded">Called once, when the first request has ended in any way.</param>
    public void Init(
        ScreenServices services,
        Action? onEventDataRetrieved,
        Action<float>? onPreshowDownloadProgress,
        Action? onEventDataLoaded,
        bool loadDataNow
    )
    {
        (this.services, this.onEventDataRetrieved) = (services, onEventDataRetrieved);
        (this.onPreshowDownloadProgress, this.onEventDataLoaded) = (onPreshowDownloadProgress, onEventDataLoaded);
        if (!IsInEvent)
            SetTimer(GET_EVENT_DATA_POLL_INTERVAL, loop: true);
        FollowLeaderboardTier();
        if (loadDataNow)
            StartLoadDataTask();
    }

    /// <summary>The title is gone, so dialogs can be seen.</summary>
    public void HandleGameEntered()
    {
        isInGame = true;
        lifetime.After(1, StartLoadDataTask);
        if (IsInEvent)
            services.audioController.PlaySFXSound(VantorAudioDataBase.EVENT_START);
    }

    /// <summary>Asks for the list, unless this start has done so.</summary>
    public void StartLoadDataTask()
    {
        if (!hasAsked)
            UpdateActiveEventData();
    }

    public void UpdateActiveEventData() => RequestEvents(null);

    /// <summary>A debug server answers with an event at these times, given in seconds since 1970.</summary>
    public void UpdateActiveEventDataWithMockEvent(
        string preShowDate,
        string startDate,
        string endDate,
        string minRequiredEpisodeId
    ) =>
        RequestEvents(
            new()
            {
                ["mockEvent"] = "true",
                ["preShowDate"] = preShowDate,
                ["startDate"] = startDate,
                ["endDate"] = endDate,
                ["requiredEpisodeId"] = minRequiredEpisodeId,
            }
        );

    /// <returns>The event asked for if it is listed, else the one being played, else null.</returns>
    public ActiveEventData? GetActiveEventData(string? contentId = null) =>
        _activeEventDatas.GetValueOrDefault(contentId ?? "") ?? RunningEvent;

    /// <summary>Negative after the end; 0 if the content being played isn't listed.</summary>
    public double GetSecondsRemainingInActiveEvent() => RunningEvent?.timeToEnd.TotalSeconds ?? 0;

    public VantorEventSavedData GetActiveEventSavedData() =>
        (VantorEventSavedData)services.userData.GetSavedData<VantorEventData>(services.GetRunningEventId(), services.dataManager);

    public void SendTrackwellEventLeaderboardTier(string uiEventType, string? tierId) =>
        services.SendLeaderboardEvent(uiEventType, $"|{tierId}");

    public void Cleanup()
    {
        lifetime.End();
        _activeEventDatas.Clear();
        (hasAsked, isInGame, isSwitching, isOver) = (false, false, false, false);
        (hardResetCallback, onEventDataRetrieved, onPreshowDownloadProgress, onEventDataLoaded) = (null, null, null, null);
        ForgetClaims();
    }

    public void OnTimerEnded(int count)
    {
        if (IsInEvent && RunningEvent is not null)
            WatchEnd();
        else
            UpdateActiveEventData();
    }

    public void UpdateProgression(float progression) { }

    public void OnUnsubscribe() { }

    private void SetTimer(float seconds, bool loop)
    {
        timer?.End();
        timer = lifetime.Nested();
        timer.Subscribe(services.timerService, this, seconds, loop);
    }

    private void RequestEvents(Dictionary<string, string>? fields)
    {
        hasAsked = true;
        services.backendManager.MakeServiceCallAsync(GET_EVENT_DATA_SERVICE_CALL, fields, HandleEvents, (_, _) =>
            EndRequest(hasArt: false)
        );
    }

    private void HandleEvents(JsonElement reply)
    {
        if (!reply.TryGetArray(out var elements, KEY_EVENT_DATA))
        {
            Log.Error("[EventManager] Error getting event data: KEY_EVENT_DATA missing");
            EndRequest(hasArt: false);
            return;
        }

        onEventDataRetrieved?.Invoke();
        _activeEventDatas.Clear();
        elements.ForEach(AddEvent);
        if (_activeEventDatas.Count > 0 && EmbeddedUpdateableSource.allowRemoteAssetDownload)
            FetchPreShowArt();
        else
            EndRequest(hasArt: false);
    }

    /// <summary>An element that can't be read is skipped.</summary>
    private void AddEvent(JsonElement element)
    {
        if (element.ValueKind != JsonValueKind.Object || !element.TryGetString(out var contentId, KEY_EVENT_DATA_CONTENT_ID))
            return;

        try
        {
            if (contentId.Length == 0 || !ServerNames.IsPlain(contentId))
                throw new FormatException("Its content id is no plain name.");
            _activeEventDatas[contentId] = new(
                contentId,
                element,
                services.dataManager,
                services.timerService,
                services.userData
            );
        }
        catch (Exception problem) when (problem is KeyNotFoundException or FormatException or JsonException or ArgumentException)
        {
            Log.Error($"[EventManager] An event is left out: {problem.Message}");
        }
    }

    private void EndRequest(bool hasArt)
    {
        if (IsInEvent)
            WatchEnd();
        (hasArt ? onActiveEventsUpdated : onEventListEnded)?.Invoke();

        var waiting = onEventDataLoaded;
        (onEventDataRetrieved, onPreshowDownloadProgress, onEventDataLoaded) = (null, null, null);
        if (!isSwitching)
            waiting?.Invoke();
    }

    private void WatchEnd()
    {
        if (RunningEvent is not { } running)
            SetTimer(RetryInterval, loop: false);
        else if (running.GetEventState() == ActiveEventData.EventState.Active)
            SetTimer(Math.Max((float)running.timeToEnd.TotalSeconds, 0.1f), loop: false);
        else
            HandleEventOver();
    }
}
