using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>
/// The device's own time: that of the running stage, so that a stepped run repeats, else the system's.
/// </summary>
public static class DeviceTime
{
    public static DateTime UtcNow => Stage.CurrentOrNone?.Clock.UtcNow ?? DateTime.UtcNow;

    public static long ToUnixSeconds(this DateTime time) => (time - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;

    public static long ToUnixMilliseconds(this DateTime time) => (time - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
}
