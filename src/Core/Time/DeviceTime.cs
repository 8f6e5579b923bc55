using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>
/// The device's own time: that of the running stage, so that a stepped run repeats, else the system's.
/// </summary>
public static class DeviceTime
{
    private static readonly TimeSpan LeastJump = TimeSpan.FromSeconds(2);

    public static DateTime UtcNow => Stage.CurrentOrNone?.Clock.UtcNow ?? DateTime.UtcNow;

    /// <summary>For measuring how long something takes: setting the device's clock doesn't move it.</summary>
    public static DateTime SteadyUtcNow => Stage.CurrentOrNone?.Clock.SteadyUtcNow ?? DateTime.UtcNow;

    /// <summary>How far the device's clock has jumped since the start, by being set or by a sleep.</summary>
    public static TimeSpan Shift => UtcNow - SteadyUtcNow;

    public static bool HasJumpedSince(TimeSpan earlierShift) => (Shift - earlierShift).Duration() > LeastJump;
}
