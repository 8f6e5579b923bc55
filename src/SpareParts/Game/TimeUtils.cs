using Tessaro.Core;

namespace Vantor;

/// <summary>Unix times of the device's clock, without the game server's correction, and safe date arithmetic.</summary>
public static class TimeUtils
{
    /// <summary>The start of Unix time, without a time zone.</summary>
    public static DateTime unixZero { get; } = new(1970, 1, 1);

    public static long GetUnixTimeStampInSeconds() => DeviceTime.UtcNow.ToUnixSeconds();

    public static long GetUnixTimeStampInMilliseconds() => DeviceTime.UtcNow.ToUnixMilliseconds();

    /// <summary>Stops at the first and the last possible date.</summary>
    public static DateTime SafeSubtract(this DateTime self, TimeSpan timeSpan) => DateTimeExtensions.SafeSubtract(self, timeSpan);
}
