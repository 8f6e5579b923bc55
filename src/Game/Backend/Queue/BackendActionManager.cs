using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

[Flags]
public enum ActionProcessingState
{
    None = 0,

    /// <summary>Actions are run and queued; else they are dropped.</summary>
    AcceptNew = 1,

    /// <summary>Batches may be sent.</summary>
    ProcessQueue = 2,
}

/// <summary>Told whether a forced send has anything to send.</summary>
public delegate void OnBeforeForceSendHandler(bool sends);

/// <summary>
/// Runs every action of the player at once and tells the game server of it in the next batch, together with the player's
/// whole state. One batch is under way at a time.
/// </summary>
public sealed partial class BackendActionManager(
    IBackendManager backendManager,
    ITimerService timerService,
    float backendVerifyIntervalSeconds
) : ActionManager, ITimerListener
{
    private readonly List<IAction> queue = [];
    private readonly List<OnBeforeForceSendHandler> waitingToSend = [];

    /// <summary>By their save keys.</summary>
    private readonly Dictionary<string, string> overflows = [];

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

    public ActionProcessingState actionQueueState { get; private set; }

    public bool canAddToQueue => actionQueueState.HasFlag(ActionProcessingState.AcceptNew);

    public bool canProcessQueue => actionQueueState.HasFlag(ActionProcessingState.ProcessQueue);

    public bool IsProcessingRequest => batch is not null;

    public bool HasUnsentActions => queue.Count > 0;

    /// <summary>The line or the server has failed, or its disk is full, and <see cref="RepeatLostBatch"/> can try again.</summary>
    public bool HasLostBatch => batch is { IsLost: true };

    /// <summary>Whether to report the state that the server found out of sync.</summary>
    public bool shouldLogToTrackwell { get; private set; }

    private bool IsFull => maxQueueLength > 0 && queue.Count >= maxQueueLength;

    public override void Load(IUserData userData, Action<IActionManager>? callback)
    {
        base.Load(userData, null);
        this.userData = (VantorUserData)userData;
        this.userData.onOverflowValueCaught += AddToOverflow;
        actionQueueState = ActionProcessingState.AcceptNew | ActionProcessingState.ProcessQueue;
        timerService.Subscribe(this, sendInterval, out timerId, true);
        callback?.Invoke(this);
    }

    public override void Cleanup()
    {
        base.Cleanup();
        userData?.onOverflowValueCaught -= AddToOverflow;
        userData = null;
        actionQueueState = ActionProcessingState.None;
        timerService.Unsubscribe(timerId);
        queue.Clear();
        waitingToSend.Clear();
        overflows.Clear();
        batch?.Call?.Stop();
        batch = null;
        onServerCurrencyCorrection = null;
        onServerGoalCorrection = null;
    }

    public override void QueueAction(IAction action)
    {
        if (!canAddToQueue)
            return;

        timerService.CatchUp(static listener => listener is ProductionState); // before anybody can improve what a sleep has earned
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

    /// <summary>The next batch tells the server of a value that has become too large for a number.</summary>
    public void AddToOverflow(string key, string value) => overflows[key] = value;

    /// <summary>Sends what is queued now or, while a batch is under way, as soon as its answer has been taken over.</summary>
    /// <returns>For a sequence that goes on once it is sent.</returns>
    public Until ForceProcessQueue(OnBeforeForceSendHandler? onFireForceSend)
    {
        OnBeforeForceSendHandler waiting = sends => onFireForceSend?.Invoke(sends); // a new one for each call, even with the same handler
        waitingToSend.Add(waiting);
        SendForWaiting();
        return new Until(() => !waitingToSend.Contains(waiting));
    }

    /// <inheritdoc cref="ForceProcessQueue"/>
    /// <returns>Null while nothing may be sent.</returns>
    public Until? TryProcessQueue(OnBeforeForceSendHandler? onFireForceSend) =>
        canProcessQueue ? ForceProcessQueue(onFireForceSend) : null;

    /// <summary>
    /// Sends a batch once more that was lost on the way. What came after it follows as usual. The server knows the batch by its
    /// token and never counts it twice.
    /// </summary>
    /// <returns>False if there is no such batch: the server has refused the last one, or has it.</returns>
    public bool RepeatLostBatch()
    {
        if (!HasLostBatch)
            return false;

        batch!.IsLost = false;
        Send(batch);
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
        if (overflows.Count > 0)
            fields["overflow"] = JsonSerializer.Serialize(overflows);

        batch = new SentBatch(fields, [.. queue.OfType<IBackendAction>().Where(static action => action.requiresResponse)]);
        Send(batch);
        List<IAction> sent = [.. queue];
        overflows.Clear();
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

    private sealed class SentBatch(Dictionary<string, string> fields, List<IBackendAction> awaiting)
    {
        public Dictionary<string, string> Fields { get; } = fields;

        public List<IBackendAction> Awaiting { get; } = awaiting;

        public TaskManager.TaskState? Call { get; set; }

        /// <summary>The batch itself may be good.</summary>
        public bool IsLost { get; set; }
    }
}
