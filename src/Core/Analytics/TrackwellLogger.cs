using System.Collections;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Tessaro.Services.Trackwell;

/// <param name="text">The reply's body.</param>
/// <param name="data">What was sent.</param>
/// <param name="error">Null where there was none.</param>
public delegate void TrackwellResponseHandler(
    string text,
    WebRequestStatus responseCategory,
    Dictionary<string, object> data,
    string? error
);

/// <summary>
/// Brings every event to the analytics service, whatever happens meanwhile: events wait in a file, oldest first, until
/// a batch with them was received. A batch that is sent again holds the same signatures, so the service can tell.
/// </summary>
public sealed class TrackwellLogger : Logger, IDisposable
{
    private const float FirstWait = 5;

    private readonly TrackwellConfig config = Trackwell.Instance.config!;
    private readonly EventCacheFile? file;
    private readonly EventJournal? journal;
    private readonly List<Dictionary<string, object>> cachedEvents = [];
    private List<Dictionary<string, object>> pendingEvents = [];
    private TrackwellRequest? request;
    private int retryExponent;
    private bool pendingSave;
    private bool dropsEvents;

    public TrackwellLogger()
    {
        if (!config.IsComplete)
            return;

        file = new EventCacheFile(config.cachedEventsFilePath);
        journal = new EventJournal(config.cachedEventsFilePath);
        file.BeginLoad(journal.First);
        _ = new Task(SendCachedEventsLoop(), persistent: true); // a restart of the game goes on sending
        _ = new Task(EndOfFrameLoop(), persistent: true);
        if (config.showInternalLogs)
            _ = new Task(StatusCheckLoop(), persistent: true);
        ConnectionTester.StartConnectionPolling();
    }

    internal bool IsFileBusy => file is { IsBusy: true } || journal is { Written.IsCompleted: false };

    public override void LogEvent(TrackwellEvent trackwellEvent) => CacheEvent(GetEventData(trackwellEvent));

    public override void LogBatchEvents(List<TrackwellEvent> trackwellEvents) => trackwellEvents.ForEach(LogEvent);

    public void CacheEvent(Dictionary<string, object> eventData)
    {
        if (dropsEvents)
            return;

        var cached = EventValues.Copy(eventData);
        cachedEvents.Add(cached);
        journal?.Append(cached);
        SaveCachedEventsToDisk();
    }

    /// <summary>Drops the waiting events and all later ones.</summary>
    public void DropEvents()
    {
        dropsEvents = true;
        cachedEvents.Clear();
        pendingEvents = [];
        SaveCachedEventsToDisk();
    }

    /// <summary>At the end of this frame, or as soon as the file isn't in use.</summary>
    public void SaveCachedEventsToDisk() => pendingSave = true;

    /// <summary>Seconds to wait before the next batch.</summary>
    public float RetryTime() => retryExponent < 1 ? FirstWait : FirstWait * (1 << retryExponent);

    /// <summary>Saves what the last frame didn't.</summary>
    public void Dispose()
    {
        file?.Wait();
        CheckSaveStatus();
        file?.Wait();
        journal?.Dispose();
    }

    private IEnumerator SendCachedEventsLoop()
    {
        while (true)
        {
            if (cachedEvents.Count > 0 && request is not { isDone: false })
            {
                yield return new Seconds(RetryTime());
                if (ConnectionTester.isConnected && !deferSendingEvents)
                    SendBatch();
            }

            yield return null;
        }
    }

    private IEnumerator StatusCheckLoop()
    {
        while (true)
        {
            yield return new Seconds(2);
            LogInternal(
                $"connected: {ConnectionTester.isConnected}, has events: {cachedEvents.Count > 0}, request done: {request?.isDone ?? true}"
            );
        }
    }

    private void SendBatch()
    {
        var count = Math.Min(cachedEvents.Count, TrackwellConfig.MAX_EVENTS_PER_BATCH);
        pendingEvents = cachedEvents.GetRange(0, count).ConvertAll(Sign);
        var excess = Math.Max(0, cachedEvents.Count - count - config.maxSavedCachedEvents);
        cachedEvents.RemoveRange(0, count + excess);
        SaveCachedEventsToDisk();

        request = new TrackwellRequest(config.Url + "logBatchEvent/", CreateBatchDataFromEvents(pendingEvents))
        {
            onResponseCallback = OnRequestResponse,
        };
        _ = new Task(request.Send(), persistent: true);
    }

    /// <summary>An event is completed and signed once: changed later, its signature would be wrong and all be refused.</summary>
    private Dictionary<string, object> Sign(Dictionary<string, object> eventData)
    {
        if (eventData.ContainsKey("signature"))
            return eventData;

        var signed = EventValues.Copy(eventData); // the old table may be in a save that is being written
        try
        {
            BeforeSendEventData(signed);
        }
        catch (Exception exception)
        {
            // Only a warning: an error would become the next event, and fail here again.
            Log.Warning($"An event couldn't be completed and is sent as it is: {exception.Message}");
        }

        HMACAuthenticator.SignData(signed, config.appSecret);
        return signed;
    }

    private static Dictionary<string, object> CreateBatchDataFromEvents(List<Dictionary<string, object>> events)
    {
        var texts = events.ConvertAll(static data =>
            data.ToDictionary(entry => entry.Key, entry => (object)EventValues.ToText(entry.Value))
        );
        var batch = new Dictionary<string, object> { ["events"] = texts };
        AddOrigin(batch);
        return batch;
    }

    private void OnRequestResponse(
        string response,
        WebRequestStatus responseStatus,
        Dictionary<string, object> data,
        string? error
    )
    {
        if (config.showEventResponse && string.IsNullOrEmpty(error))
            LogInternal($"refused: {AuthOrSuccessFailed(response)}");

        var isSettled =
            AuthOrSuccessFailed(response) || (string.IsNullOrEmpty(error) && responseStatus is WebRequestStatus.Success);
        if (isSettled)
        {
            retryExponent = 0;
        }
        else
        {
            retryExponent = Math.Min(retryExponent + 1, config.maxRetryTimeExponent);
            cachedEvents.InsertRange(0, pendingEvents);
        }

        pendingEvents = [];
        SaveCachedEventsToDisk();
    }

    /// <summary>Whether the service has refused the batch for good, so that sending it again wouldn't help.</summary>
    private static bool AuthOrSuccessFailed(string response)
    {
        try
        {
            var reply = JsonElement.Parse(response);
            return ReadFlag(reply, "authentication") is { } authentication
                && ReadFlag(reply, "success") is { } success
                && !(authentication && success);
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private static bool? ReadFlag(JsonElement reply, string key) =>
        reply.TryGetBool(out var flag, key) || (reply.TryGetString(out var text, key) && bool.TryParse(text, out flag))
            ? flag
            : null;

    private IEnumerator EndOfFrameLoop()
    {
        while (true)
        {
            yield return EndOfFrame.Instance;
            CheckSaveStatus();
        }
    }

    private void CheckSaveStatus()
    {
        if (file is null or { IsBusy: true })
            return;

        var loaded = file.TakeLoaded();
        if (!dropsEvents)
            cachedEvents.InsertRange(0, loaded);
        if (!pendingSave && loaded.Count == 0)
            return;

        pendingSave = false;
        file.BeginSave([.. pendingEvents, .. cachedEvents], journal!); // the pending ones may not have arrived
    }
}

/// <summary>Posts one batch, signed as a whole.</summary>
public sealed class TrackwellRequest(string url, Dictionary<string, object> eventData)
{
    public TrackwellResponseHandler? onResponseCallback { get; set; }

    public bool isDone { get; set; } = true;

    public IEnumerator Send()
    {
        isDone = false;
        var config = Trackwell.Instance.config!;
        using var request = HttpCall.Post(url, MakeForm(config.appSecret));
        var deadline = DeviceTime.SteadyUtcNow.AddSeconds(config.requestTimeOut);
        request.Send();
        while (!request.IsDone && DeviceTime.SteadyUtcNow <= deadline)
            yield return null;

        if (request.IsDone)
            onResponseCallback?.Invoke(request.Download!.Text, request.GetResponseCategory(), eventData, request.Error);
        else
            onResponseCallback?.Invoke("", WebRequestStatus.Incomplete, eventData, "Request Timed Out");
        isDone = true;
    }

    private HttpForm MakeForm(string secret)
    {
        var fields = eventData.ToDictionary(entry => entry.Key, entry => (object)EventValues.ToText(entry.Value));
        fields.Remove("signature");
        HMACAuthenticator.SignData(fields, secret);

        var form = new HttpForm();
        foreach (var (key, value) in fields)
            form.AddField(key, (string)value);
        return form;
    }
}
