using Tessaro.Core;

namespace Tessaro.Services.Time;

/// <summary>A source of the current time and of calls at a later one, for what knows only the framework.</summary>
public interface ITimerService
{
    DateTime now { get; }

    long GetUnixTimeStampInSeconds();

    long GetUnixTimeStampInMilliseconds();

    void Load(IGlobalUpdateManager globalUpdateManager, Action<ITimerService>? callback);

    bool Subscribe(ITimerListener listener, float duration, out uint requestId, bool loop);

    bool Subscribe(ITimerListener listener, float duration, DateTime initialTime, out uint requestId, bool loop);

    void Unsubscribe(uint id);

    bool Contains(uint id);

    void Clear();

    void Tick(float timeElapsed);
}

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
