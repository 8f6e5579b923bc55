/*
 * Reads DeviceTime anew for each answer, so it follows the running stage's clock; Begin and Tick
 * have nothing to do here.
 */
using Tessaro.Core;

namespace Tessaro.Services.Time;

/// <summary>The device's clock.</summary>
public class DateTimeUtcProvider : ITimeProvider
{
    public virtual DateTime now => DeviceTime.UtcNow;

    public virtual long GetUnixTimeStampInSeconds() => now.ToUnixSeconds();

    public virtual long GetUnixTimeStampInMilliseconds() => now.ToUnixMilliseconds();

    public void Begin() { }

    public void Tick(float tickFreq) { }
}
