using Tessaro.Core;

namespace Tessaro.Services.Time;

/// <summary>The timer service for what knows only the framework, with any clock.</summary>
public sealed class TimerService(ITimeProvider timeProvider, float tickFrequency = 0)
    : TickingTimerSubscriptions<ITimerListener>(timeProvider, tickFrequency),
        ITimerService
{
    public void Load(IGlobalUpdateManager globalUpdateManager, Action<ITimerService>? callback)
    {
        Begin();
        globalUpdateManager.AddToUpdate(this);
        callback?.Invoke(this);
    }
}
