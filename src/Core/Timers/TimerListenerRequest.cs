namespace Tessaro.Services.Time;

/// <summary>One subscription: whom to tell, since when the current period runs, and how long it is.</summary>
internal sealed class TimerListenerRequest(ITimerListener listener, uint id, DateTime startedTime, float duration, bool loop)
{
    private DateTime startedTime = startedTime;

    public ITimerListener Listener => listener;

    public uint Id => id;

    public bool Loops => loop;

    /// <summary>The subscription is over. It leaves the list at the end of the tick.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Tells the listener how much of the duration has passed.</summary>
    /// <returns>Whether the duration has passed. A looping request has begun its next period then.</returns>
    public bool Evaluate(DateTime now)
    {
        var elapsed = ElapsedAt(now);
        if (!(duration <= elapsed))
        {
            listener.UpdateProgression(elapsed / duration);
            return false;
        }

        var periods = loop && duration > 0 ? (int)(elapsed / duration) : 1;
        if (loop)
        {
            var rest = elapsed - duration * periods;
            var isExact = rest >= 0 && rest <= duration; // a float of many years is off by minutes, which would be paid once more
            startedTime = StartOfPeriod(now, isExact ? rest : 0);
        }

        listener.OnTimerEnded(periods);
        return true;
    }

    public bool HasPassed(DateTime now) => duration <= ElapsedAt(now);

    public void End()
    {
        IsOver = true;
        listener.OnUnsubscribe();
    }

    public void Forget() => IsOver = true;

    private float ElapsedAt(DateTime now) => (float)(now - startedTime).TotalSeconds;

    /// <summary>Rounded to a millisecond, so that the errors of a float don't shift the rhythm.</summary>
    private static DateTime StartOfPeriod(DateTime now, float since) =>
        now.AddMilliseconds(-Math.Round(since * 1000.0, MidpointRounding.AwayFromZero));
}

/// <summary>Is told how a subscribed duration passes.</summary>
public interface ITimerListener
{
    /// <param name="progression">The share that has passed; negative while the start lies in the future.</param>
    void UpdateProgression(float progression);

    /// <param name="count">How many whole periods have passed; 1 for a single one.</param>
    void OnTimerEnded(int count);

    void OnUnsubscribe();
}
