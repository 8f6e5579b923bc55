using Tessaro.Core;

namespace Tessaro.Services.Time;

/// <summary>A clock that timers read.</summary>
public interface ITimeProvider
{
    /// <summary>UTC.</summary>
    DateTime now { get; }

    long GetUnixTimeStampInSeconds();

    long GetUnixTimeStampInMilliseconds();

    void Begin();

    /// <summary>Tells a simulated clock that its owner counted some seconds.</summary>
    void Tick(float tickFreq);
}

/// <summary>The device's clock.</summary>
public class DateTimeUtcProvider : ITimeProvider
{
    public virtual DateTime now => DeviceTime.UtcNow;

    public virtual long GetUnixTimeStampInSeconds() => now.ToUnixSeconds();

    public virtual long GetUnixTimeStampInMilliseconds() => now.ToUnixMilliseconds();

    public void Begin() { }

    public void Tick(float tickFreq) { }
}
