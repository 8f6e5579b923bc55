namespace Tessaro.Services.Time;

/// <summary>Ticks by itself in real time.</summary>
/// <param name="tickFrequency">Seconds between two ticks; 0 ticks in each frame.</param>
public abstract class TickingTimerSubscriptions<TListener>(ITimeProvider timeProvider, float tickFrequency)
    : TimerSubscriptions<TListener>(timeProvider),
        Core.IUpdateable
    where TListener : ITimerListener
{
    private float timeLeft;

    public void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
        timeLeft -= unscaledDeltaTime;
        if (timeLeft <= 0)
            Tick(tickFrequency);
    }

    /// <summary>After a long frame the missed ticks follow, one in each frame, so that the rhythm stays the same.</summary>
    public override void Tick(float timeElapsed)
    {
        timeLeft += timeElapsed;
        base.Tick(timeElapsed);
    }

    protected void Begin()
    {
        timeLeft = tickFrequency;
        TimeProvider.Begin();
    }
}
