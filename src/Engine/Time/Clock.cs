namespace Tessaro.Engine;

/// <summary>
/// The time of one stage. The host feeds it: a window with the real time, a test with as much as it likes.
/// </summary>
public sealed class Clock(Func<DateTime> utcNow)
{
    private double now;
    private double unscaledNow;

    /// <summary>Seconds since the last frame, after <see cref="Scale"/>.</summary>
    public float Delta { get; private set; }

    public float UnscaledDelta { get; private set; }

    /// <summary>Length of a fixed step in scaled seconds.</summary>
    public float FixedDelta { get; set; } = 0.02f;

    /// <summary>How fast game time runs; 0 stands still.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Scaled seconds since the start.</summary>
    public float Now => (float)now;

    public float UnscaledNow => (float)unscaledNow;

    public int Frame { get; private set; }

    /// <summary>The device's own date and time.</summary>
    public DateTime UtcNow => utcNow();

    /// <summary>Scaled seconds since the start with all digits, for due times that must not drift.</summary>
    internal double PreciseNow => now;

    internal double PreciseUnscaledNow => unscaledNow;

    internal void Advance(double seconds)
    {
        Frame++;
        UnscaledDelta = (float)seconds;
        Delta = (float)(seconds * Scale);
        unscaledNow += seconds;
        now += seconds * Scale;
    }
}
