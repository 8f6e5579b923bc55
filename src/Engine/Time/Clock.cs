using System.Diagnostics;

namespace Tessaro.Engine;

/// <summary>
/// The time of one stage. The host feeds it: a window with the real time, a test with as much as it likes.
/// </summary>
/// <param name="startTime">The date at which a stepped run begins; null takes the device's real time.</param>
public sealed class Clock(DateTime? startTime)
{
    private readonly DateTime started = startTime ?? DateTime.UtcNow;
    private readonly long startedTimestamp = Stopwatch.GetTimestamp();
    private TimeSpan simulatedShift;
    private TimeSpan skipped;

    /// <summary>Seconds since the last frame, after <see cref="Scale"/>.</summary>
    public float Delta { get; private set; }

    public float UnscaledDelta { get; private set; }

    /// <summary>Length of a fixed step in scaled seconds.</summary>
    public float FixedDelta { get; set; } = 0.02f;

    /// <summary>How fast game time runs; 0 stands still.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Scaled seconds since the start. In a float, time would move in jerks once the game is open for days.</summary>
    public double Now { get; private set; }

    public double UnscaledNow { get; private set; }

    public int Frame { get; private set; }

    /// <summary>The device's own date and time.</summary>
    public DateTime UtcNow => (startTime is null ? DateTime.UtcNow : SteadyUtcNow) + simulatedShift;

    /// <summary>
    /// The device's time at the start plus the real time since. Setting the device's clock doesn't move it, and on some
    /// systems it stands still while the computer sleeps.
    /// </summary>
    public DateTime SteadyUtcNow =>
        startTime is null ? started + Stopwatch.GetElapsedTime(startedTimestamp) : started.AddSeconds(UnscaledNow) + skipped;

    /// <summary>Lets a test move <see cref="UtcNow"/>, as setting the device's clock or a sleep would.</summary>
    public void MoveDeviceTime(TimeSpan by) => simulatedShift += by;

    /// <summary>Lets real time pass in a stepped run without a frame, as it does while the window is minimised.</summary>
    public void Skip(TimeSpan time) => skipped += time;

    internal void Advance(double seconds)
    {
        Frame++;
        UnscaledDelta = (float)seconds;
        Delta = (float)(seconds * Scale);
        UnscaledNow += seconds;
        Now += seconds * Scale;
    }
}
