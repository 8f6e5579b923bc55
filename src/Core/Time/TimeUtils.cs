namespace Tessaro.Core;

/// <summary>Unix times of the device's clock, without the game server's correction.</summary>
public static class TimeUtils
{
    public static long GetUnixTimeStampInSeconds() => DeviceTime.UtcNow.ToUnixSeconds();

    public static long GetUnixTimeStampInMilliseconds() => DeviceTime.UtcNow.ToUnixMilliseconds();

    public static DateTime UnixTimeStampToDateTime(double unixTimeStampInSeconds) =>
        DateTime.UnixEpoch.AddMilliseconds(Math.Round(unixTimeStampInSeconds * 1000, MidpointRounding.AwayFromZero));
}
