using Tessaro.Core;

namespace Tessaro.Services.Time;

/// <summary>Ticks only when its owner says so.</summary>
public sealed class ManualTimerService(ITimeProvider timeProvider)
    : TimerSubscriptions<ITimerListener>(timeProvider),
        ITimerService
{
    public void Load(IGlobalUpdateManager globalUpdateManager, Action<ITimerService>? callback) => callback?.Invoke(this);
}
