using Tessaro.Core;

namespace Tessaro.Services.Time;

/// <summary>A clock that moves on with each tick: by the tick's seconds times a factor.</summary>
public sealed class SimulateTimeProvider(float timeScale) : ITimeProvider
{
    public DateTime now { get; private set; } = DateTime.MinValue;

    public long GetUnixTimeStampInSeconds() => now.ToUnixSeconds();

    public long GetUnixTimeStampInMilliseconds() => now.ToUnixMilliseconds();

    public void Begin() => now = DeviceTime.UtcNow;

    public void Tick(float tickFreq) => now = now.AddSeconds(timeScale * tickFreq);
}
