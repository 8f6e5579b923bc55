using Tessaro.Engine;

namespace Tessaro.Services.Time;

/// <summary>
/// Subscriptions to durations, measured against a clock and not by counting frames: a listener that subscribes with a start in
/// the past is told at once of all that it has missed.
/// </summary>
public abstract class TimerSubscriptions<TListener>(ITimeProvider timeProvider)
    where TListener : ITimerListener
{
    /// <summary>The id that no subscription ever has.</summary>
    public const uint NONE = 0;

    private readonly Dictionary<uint, TimerListenerRequest> requestsById = [];
    private readonly List<uint> requestsToRemove = [];
    private List<TimerListenerRequest> requests = [];
    private uint nextId = 1;

    public DateTime now => timeProvider.now;

    /// <summary>The listeners that haven't unsubscribed, for tests that look for destroyed ones.</summary>
    public IEnumerable<ITimerListener> Listeners =>
        requests.Where(request => !request.IsOver && !requestsToRemove.Contains(request.Id)).Select(request => request.Listener);

    protected ITimeProvider TimeProvider => timeProvider;

    public long GetUnixTimeStampInSeconds() => timeProvider.GetUnixTimeStampInSeconds();

    public long GetUnixTimeStampInMilliseconds() => timeProvider.GetUnixTimeStampInMilliseconds();

    public bool Subscribe(TListener listener, float duration, out uint requestId, bool loop) =>
        Subscribe(listener, duration, now, out requestId, loop);

    /// <summary>Tells the listener once, or again and again, when the duration has passed.</summary>
    /// <returns>False if a single duration has already passed. The listener has been told then, and isn't subscribed.</returns>
    public bool Subscribe(TListener listener, float duration, DateTime initialTime, out uint requestId, bool loop)
    {
        requestId = nextId++;
        var request = new TimerListenerRequest(listener, requestId, initialTime, duration, loop);
        var time = now;
        if (time > initialTime && request.Evaluate(time) && !loop)
            return false;

        requests.Add(request);
        requestsById[request.Id] = request; // the listener may just have called Clear, and a new subscription may have got this id
        return true;
    }

    /// <summary>Takes effect at the start of the next tick, before any listener is called.</summary>
    public void Unsubscribe(uint id)
    {
        if (!requestsToRemove.Contains(id))
            requestsToRemove.Add(id);
    }

    public bool Contains(uint id) => requestsById.ContainsKey(id);

    /// <summary>Drops all subscriptions without telling the listeners.</summary>
    public void Clear()
    {
        foreach (var request in requests)
            request.Forget();
        requests = []; // a tick that is under way keeps the old list, in which every request is over now
        requestsById.Clear();
        requestsToRemove.Clear(); // ids start again from 1: an old one must not end a new subscription
        nextId = 1;
    }

    public virtual void Tick(float timeElapsed)
    {
        timeProvider.Tick(timeElapsed);
        ApplyUnsubscriptions();
        EvaluateAll(static _ => true);
    }

    private void ApplyUnsubscriptions()
    {
        if (requestsToRemove.Count == 0)
            return;

        for (var i = 0; i < requestsToRemove.Count; i++) // listeners may unsubscribe others meanwhile
        {
            if (requestsById.TryGetValue(requestsToRemove[i], out var request))
                End(request);
        }

        requestsToRemove.Clear();
        RemoveEnded();
    }

    /// <summary>
    /// Tells these listeners at once what has passed, in the middle of whatever the others do. A listener that has subscribed anew
    /// since the last tick still has its old subscription, and must not be told twice.
    /// </summary>
    protected void TellAtOnce(Predicate<ITimerListener> isMeant) =>
        EvaluateAll(request => isMeant(request.Listener) && !requestsToRemove.Contains(request.Id));

    private void EvaluateAll(Predicate<TimerListenerRequest> isMeant)
    {
        var time = now;
        var walked = requests;
        var anyEnded = false;
        for (var i = walked.Count - 1; i >= 0; i--)
        {
            var request = walked[i];
            if (request.IsOver || !isMeant(request) || !Evaluate(request, time) || request.Loops)
                continue;

            End(request);
            anyEnded = true;
        }

        if (anyEnded)
            RemoveEnded();
    }

    /// <summary>A listener that throws must not keep the others from being told.</summary>
    private static bool Evaluate(TimerListenerRequest request, DateTime time)
    {
        try
        {
            return request.Evaluate(time);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, request.Listener);
            return request.HasPassed(time);
        }
    }

    private void End(TimerListenerRequest request)
    {
        if (request.IsOver)
            return;

        try
        {
            request.End();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, request.Listener);
        }

        if (requestsById.GetValueOrDefault(request.Id) == request)
            requestsById.Remove(request.Id);
    }

    private void RemoveEnded() => requests.RemoveAll(static request => request.IsOver);
}
