namespace Vantor;

/// <summary>Saved times are whole milliseconds since 1970, in UTC.</summary>
public static class UnixTime
{
    private const long Latest = 253_402_300_799_999;

    public static readonly DateTime Zero = DateTime.UnixEpoch;

    /// <summary>The nearest date where the milliseconds lie beyond all dates.</summary>
    public static DateTime ToDateTime(long milliseconds) => Zero.AddMilliseconds(Math.Clamp(milliseconds, 0, Latest));

    public static long ToMilliseconds(DateTime time) => (long)Math.Round((time - Zero).TotalMilliseconds);
}
