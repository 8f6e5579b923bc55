using Tessaro.Core;

namespace Vantor;

/// <summary>Counts down from the moment of its last reset and tells once when the time is over.</summary>
public sealed class CountdownTimer : IUpdateable
{
    private readonly ITimerService timerService;
    private readonly long duration;
    private readonly bool autoReset;
    private long lastResetTime;
    private bool allowDispatch;

    /// <param name="duration">Milliseconds.</param>
    /// <param name="lastResetTime">Unix milliseconds.</param>
    /// <param name="autoReset">Whether it starts again by itself, in the same rhythm.</param>
    public CountdownTimer(ITimerService timerService, long duration, long lastResetTime, bool autoReset)
    {
        this.timerService = timerService ?? throw new NullReferenceException("timerService cannot be null.");
        if (duration < 0)
            throw new ArgumentOutOfRangeException(nameof(duration), "Duration cannot be less than 0.");
        if (lastResetTime < 0)
            throw new ArgumentOutOfRangeException(nameof(lastResetTime), "Last reset time cannot be less than 0.");

        this.duration = duration;
        this.lastResetTime = lastResetTime;
        this.autoReset = autoReset;
        allowDispatch = autoReset || IsRunning; // nobody is told of an end that lies in the past
    }

    public event Action OnTimerReset = static () => { };

    /// <summary>Milliseconds.</summary>
    public long TimeLeft => Math.Max(0, duration + lastResetTime - timerService.GetUnixTimeStampInMilliseconds());

    public bool IsRunning => TimeLeft > 0;

    public string ReadableTimeLeft => TimeFormatter.TimeFormat(TimeLeft, true);

    /// <param name="lastResetTime">Unix milliseconds.</param>
    public void Reset(long lastResetTime)
    {
        this.lastResetTime = lastResetTime;
        allowDispatch = true;
    }

    public void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
        if (IsRunning)
            return;

        if (allowDispatch)
        {
            allowDispatch = false;
            OnTimerReset();
        }

        if (autoReset)
            Restart();
    }

    private void Restart()
    {
        var now = timerService.GetUnixTimeStampInMilliseconds();
        if (duration > 0)
            lastResetTime = now - (now - lastResetTime) % duration;
        allowDispatch = true;
    }
}

/// <summary>An object of the game that wants a call in each frame.</summary>
public interface IUpdateable : Tessaro.Core.IUpdateable;
