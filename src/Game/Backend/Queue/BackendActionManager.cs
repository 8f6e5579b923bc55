using System.Text.Json;
using Tessaro.Core;

namespace Vantor;

/// <summary>
/// Runs every action of the player at once and tells the game server of it in the next batch, together with the player's
/// whole state. One batch is under way at a time.
/// </summary>
public sealed class BackendActionManager(
    IBackendManager backendManager,
    ITimerService timerService,
    float backendVerifyIntervalSeconds
) : ActionManager, ITimerListener
{
    private const BackendResponseError ErrorsOfLine =
        BackendResponseError.NetworkError | BackendResponseError.NetworkTimeout | BackendResponseError.ServerError;

    private readonly List<IAction> queue = [];
    private readonly List<OnBeforeForceSendHandler> waitingToSend = [];
    private float sendInterval = backendVerifyIntervalSeconds;
    private int maxQueueLength;
    private uint timerId;
    private SentBatch? batch;
    private VantorUserData? userData;

    /// <summary>An action has been run and has filled in all that it reports. For journals of the game.</summary>
    public event Action<IAction>? onActionRun;

    /// <summary>Before every attempt to send, whether it sends or not.</summary>
    public event Action<List<IAction>>? onBeforeProcessQueue;

    /// <summary>With the actions that were sent.</summary>
    public event Action<List<IAction>>? onQueueSent;

    /// <summary>The server's answer has been taken over; with the actions that waited for it.</summary>
    public event Action<List<IBackendAction>>? onResponsesProcessed;

    public event OnServerCurrencyCorrectionHandler? onServerCurrencyCorrection;

    public event OnServerGoalCorrectionHandler? onServerGoalCorrection;

    /// <summary>The server holds another state than the game: what the game sent, in pieces.</summary>
    public event Action<List<string>>? onOutOfSync;

    /// <summary>A reply can't be read or taken over: its text, and why.</summary>
    public event Action<string, string>? onMalformedReply;

    /// <summary>The server didn't take a batch. Nothing more is sent until the game has started again.</summary>
    public event OnServiceCallError? onBatchFailed;

    public ActionProcessingState actionQueueState { get; private set; }

    public bool canAddToQueue => actionQueueState.HasFlag(ActionProcessingState.AcceptNew);

    public bool canProcessQueue => actionQueueState.HasFlag(ActionProcessingState.ProcessQueue);

    public bool IsProcessingRequest => batch is not null;

    public bool HasUnsentActions => queue.Count > 0;

    /// <summary>Whether to report the state that the server found out of sync.</summary>
    public bool shouldLogToTrackwell { get; private set; }

    private bool IsFull => maxQueueLength > 0 && queue.Count >= maxQueueLength;

    public override void Load(IUserData userData, Action<IActionManager>? callback)
    {
        base.Load(userData, null);
        this.userData = (VantorUserData)userData;
        actionQueueState = ActionProcessingState.AcceptNew | ActionProcessingState.ProcessQueue;
        timerService.Subscribe(this, sendInterval, out timerId, true);
        callback?.Invoke(this);
    }

    public override void Cleanup()
    {
        base.Cleanup();
        userData = null;
        actionQueueState = ActionProcessingState.None;
        timerService.Unsubscribe(timerId);
        queue.Clear();
        waitingToSend.Clear();
        batch?.Call?.Stop();
        batch = null;
        onServerCurrencyCorrection = null;
        onServerGoalCorrection = null;
    }

    public override void QueueAction(IAction action)
    {
        if (!canAddToQueue)
            return;

        if (!IsAbsorbed(action))
            queue.Add(action);
        Run(action);
        onActionRun?.Invoke(action);

        if (canProcessQueue && !IsProcessingRequest && (action is IBackendAction { requiresResponse: true } || IsFull))
            ProcessQueue();
    }

    public void StopAcceptingActions() => actionQueueState &= ~ActionProcessingState.AcceptNew;

    public void ResumeAcceptingActions() => actionQueueState |= ActionProcessingState.AcceptNew;

    public void StopProcessing() => actionQueueState &= ~ActionProcessingState.ProcessQueue;

    public void ResumeProcessing() => actionQueueState |= ActionProcessingState.ProcessQueue;

    /// <summary>Sends what is queued now or, while a batch is under way, as soon as its answer has been taken over.</summary>
    public void ForceProcessQueue(OnBeforeForceSendHandler? onFireForceSend)
    {
        waitingToSend.Add(onFireForceSend ?? (_ => { }));
        SendForWaiting();
    }

    public void TryProcessQueue(OnBeforeForceSendHandler? onFireForceSend)
    {
        if (canProcessQueue)
            ForceProcessQueue(onFireForceSend);
    }

    /// <summary>
    /// Sends a batch once more that was lost on the way. What came after it follows as usual. The server knows the batch by its
    /// token and never counts it twice.
    /// </summary>
    /// <returns>False if there is no such batch: the server has refused the last one, or has it.</returns>
    public bool RepeatLostBatch()
    {
        if (!canProcessQueue || batch is not { IsLost: true } lost)
            return false;

        lost.IsLost = false;
        Send(lost);
        return true;
    }

    public void SetVerifyInterval(float saveFrequency)
    {
        sendInterval = saveFrequency;
        timerService.Unsubscribe(timerId);
        timerService.Subscribe(this, sendInterval, out timerId, true);
    }

    /// <param name="maxLength">A queue of this length is sent at once; 0 for no limit.</param>
    public void SetMaxQueueLength(int maxLength) => maxQueueLength = maxLength;

    public void SetLogToTrackwellFlag(bool logToTrackwell) => shouldLogToTrackwell = logToTrackwell;

    public void OnTimerEnded(int count)
    {
        if (canProcessQueue && !IsProcessingRequest)
            ProcessQueue();
    }

    /// <summary>
    /// After the clock has gone back, the next save must not wait until it has caught up: the interval ends now and a new one
    /// begins.
    /// </summary>
    public void UpdateProgression(float progression)
    {
        if (progression >= 0)
            return;

        SetVerifyInterval(sendInterval);
        OnTimerEnded(1);
    }

    public void OnUnsubscribe() { }

    /// <summary>An action that throws isn't sent to the server.</summary>
    private void Run(IAction action)
    {
        try
        {
            action.Do();
        }
        catch
        {
            queue.RemoveAll(queued => ReferenceEquals(queued, action));
            throw;
        }
    }

    /// <summary>Only the last entries of the same kind can take it in, so that the order of different actions stays.</summary>
    private bool IsAbsorbed(IAction action)
    {
        if (action is not IIncrementableAction)
            return false;

        for (var i = queue.Count - 1; i >= 0 && queue[i] is IIncrementableAction queued && queued.IsActionOfType(action); i--)
            if (queued.ConsolidateActions(action))
                return true;

        return false;
    }

    private void SendForWaiting()
    {
        while (waitingToSend.Count > 0 && !IsProcessingRequest)
        {
            var onFireForceSend = waitingToSend[0];
            waitingToSend.RemoveAt(0);
            onFireForceSend(queue.Count > 0);
            ProcessQueue();
        }
    }

    private void ProcessQueue()
    {
        onBeforeProcessQueue?.Invoke(queue);
        if (IsProcessingRequest || queue.Count == 0 || userData is null)
            return;

        userData.ForceSave();
        var state = userData.GetUserDeltaData();
        var fields = new Dictionary<string, string>
        {
            ["actions"] = ActionRequestPayload.Write(queue),
            ["checksum"] = state.checksum,
            ["userDelta"] = state.userDeltaJson,
            ["token"] = Guid.NewGuid().ToString(),
            ["returnActionData"] = "true",
        };

        batch = new SentBatch(fields, [.. queue.OfType<IBackendAction>().Where(static action => action.requiresResponse)]);
        Send(batch);
        List<IAction> sent = [.. queue];
        queue.Clear(); // first, for what a listener does now belongs to the next batch
        onQueueSent?.Invoke(sent);
    }

    private void Send(SentBatch sent) =>
        sent.Call = backendManager.MakeServiceCallAsync(
            "service/saveUser",
            new(sent.Fields), // the call adds its own
            reply => HandleReply(sent, reply),
            (error, message) => HandleFailure(sent, error, message)
        );

    private void HandleReply(SentBatch sent, JsonElement reply)
    {
        if (sent != batch)
            return; // the game has started again meanwhile

        try
        {
            TakeOver(sent, reply);
        }
        catch (Exception exception)
        {
            Debug.LogException(exception);
            var problem = exception is MissingResponseException missing ? $"{missing.Key}: {missing.Message}" : exception.Message;
            onMalformedReply?.Invoke(reply.GetRawText(), problem);
            HandleFailure(sent, BackendResponseError.MalformedData, exception.Message);
            return;
        }

        batch = null;
        onResponsesProcessed?.Invoke(sent.Awaiting);
        SendForWaiting();
    }

    private void TakeOver(SentBatch sent, JsonElement reply)
    {
        if (!reply.TryGetObject(out var results, "results"))
            throw new MissingResponseException("results");

        if (results.TryGetValue("actionData", out var actionData) && actionData.TryGetArray(out var answers))
            foreach (var (action, answer) in sent.Awaiting.Zip(answers))
                action.HandleRemoteResponse(answer);
        else if (sent.Awaiting.Count > 0)
            throw new MissingResponseException("actionData");

        if (results.TryGetValue("isOutOfSync", out var isOutOfSync) && isOutOfSync.ValueKind == JsonValueKind.True)
            onOutOfSync?.Invoke(userData!.GetEarliestKeyValueCache());
        else
            userData!.ForgetEarliestKeyValueCache();

        if (results.TryGetValue("overflow", out var corrections))
            ApplyCorrections(corrections);
    }

    private void ApplyCorrections(JsonElement corrections)
    {
        foreach (var correction in ServerCorrection.Read(corrections))
        {
            if (correction.CurrencyId is { } currencyId)
                onServerCurrencyCorrection?.Invoke(currencyId, correction.Delta);
            else if (correction.GoalField is { } field)
                onServerGoalCorrection?.Invoke(field, correction.SlotIndex, correction.GoalIndex, correction.Delta);
        }
    }

    /// <summary>The batch stays under way, so that nothing is sent after a state that the server doesn't have.</summary>
    private void HandleFailure(SentBatch sent, BackendResponseError error, string message)
    {
        if (sent != batch)
            return;

        sent.IsLost = (error & ErrorsOfLine) != 0;
        Debug.LogError($"The game server didn't take a batch: {error}, {message}");
        if (error.HasFlag(BackendResponseError.OutOfSync) && shouldLogToTrackwell)
            onOutOfSync?.Invoke(userData!.GetEarliestKeyValueCache());
        onBatchFailed?.Invoke(error, message);
    }

    private sealed class MissingResponseException(string key) : Exception("Response missing for pending actions")
    {
        public string Key => key;
    }

    private sealed class SentBatch(Dictionary<string, string> fields, List<IBackendAction> awaiting)
    {
        public Dictionary<string, string> Fields { get; } = fields;

        public List<IBackendAction> Awaiting { get; } = awaiting;

        public TaskManager.TaskState? Call { get; set; }

        /// <summary>The line or the server has failed, and the batch itself may be good.</summary>
        public bool IsLost { get; set; }
    }
}
