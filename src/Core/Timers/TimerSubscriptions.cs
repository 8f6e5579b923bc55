namespace Tessaro.Services.Time;

/// <summary>
/// Subscriptions to durations, measured against a clock and not by counting frames: whoever subscribes with a start in
/// the past hears at once of everything that he missed.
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

    /// <summary>The listeners that haven't unsubscribed, for checks that nothing destroyed stays here.</summary>
    public IEnumerable<ITimerListener> Listeners =>
        requests.Where(request => !request.IsOver && !requestsToRemove.Contains(request.Id)).Select(request => request.Listener);

    protected ITimeProvider TimeProvider => timeProvider;

    public long GetUnixTimeStampInSeconds() => timeProvider.GetUnixTimeStampInSeconds();

    public long GetUnixTimeStampInMilliseconds() => timeProvider.GetUnixTimeStampInMilliseconds();

    public bool Subscribe(TListener listener, float duration, out uint requestId, bool loop) =>
        Subscribe(listener, duration, now, out requestId, loop);

    /// <summary>Tells the listener once, or again and again, when the duration has passed.</summary>
    /// <returns>False where a single duration has already passed: the listener knows it now, and nothing is kept.</returns>
    public bool Subscribe(TListener listener, float duration, DateTime initialTime, out uint requestId, bool loop)
    {
        requestId = nextId++;
        var request = new TimerListenerRequest(listener, requestId, initialTime, duration, loop);
        var time = now;
        if (time > initialTime && request.Evaluate(time) && !loop)
            return false;

        requests.Add(request);
        requestsById[request.Id] = request; // the id may come again where the listener has just cleared everything
        return true;
    }

    /// <summary>Takes effect at the start of the next tick, before anybody else is told anything.</summary>
    public void Unsubscribe(uint id)
    {
        if (!requestsToRemove.Contains(id))
            requestsToRemove.Add(id);
    }

    public bool Contains(uint id) => requestsById.ContainsKey(id);

    /// <summary>Forgets everybody without a word.</summary>
    public void Clear()
    {
        foreach (var request in requests)
            request.Forget();
        requests = []; // a walk that is under way keeps the old list and finds everybody in it gone
        requestsById.Clear();
        requestsToRemove.Clear(); // ids start anew: an old one must not end somebody else's subscription
        nextId = 1;
    }

    public virtual void Tick(float timeElapsed)
    {
        timeProvider.Tick(timeElapsed);
        ApplyUnsubscriptions();
        EvaluateAll();
    }

    private void ApplyUnsubscriptions()
    {
        if (requestsToRemove.Count == 0)
            return;

        for (var i = 0; i < requestsToRemove.Count; i++) // listeners may queue more meanwhile
        {
            if (requestsById.TryGetValue(requestsToRemove[i], out var request))
                End(request);
        }

        requestsToRemove.Clear();
        RemoveEnded();
    }

    private void EvaluateAll()
    {
        var time = now;
        var walked = requests;
        var anyEnded = false;
        for (var i = walked.Count - 1; i >= 0; i--)
        {
            var request = walked[i];
            if (request.IsOver || !request.Evaluate(time) || request.Loops)
                continue;

            End(request);
            anyEnded = true;
        }

        if (anyEnded)
            RemoveEnded();
    }

    private void End(TimerListenerRequest request)
    {
        if (request.IsOver)
            return;

        request.End();
        if (requestsById.GetValueOrDefault(request.Id) == request)
            requestsById.Remove(request.Id);
    }

    private void RemoveEnded() => requests.RemoveAll(static request => request.IsOver);
}
