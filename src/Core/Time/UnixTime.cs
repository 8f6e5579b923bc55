namespace Tessaro.Core;

/// <summary>Times as servers and saves have them: whole seconds or milliseconds since 1970, in UTC.</summary>
public static class UnixTime
{
    private const long Latest = 253_402_300_799_999;

    /// <summary>The nearest date where the milliseconds lie beyond all dates.</summary>
    public static DateTime ToDateTime(long milliseconds) =>
        DateTime.UnixEpoch.AddMilliseconds(Math.Clamp(milliseconds, 0, Latest));

    /// <summary>The nearest millisecond, for a time that was computed and may lack a fraction of what is meant.</summary>
    public static long ToMilliseconds(DateTime time) => (long)Math.Round((time - DateTime.UnixEpoch).TotalMilliseconds);

    /// <summary>The last whole second, so that no clock ever shows a time that hasn't come.</summary>
    public static long ToUnixSeconds(this DateTime time) => (time - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;

    /// <summary>The last whole millisecond.</summary>
    public static long ToUnixMilliseconds(this DateTime time) => (time - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
}
