using Tessaro.Services.Time;

namespace Vantor;

/// <summary>Ticks in real time and asks the game's clock what has passed.</summary>
/// <param name="tickFrequency">Seconds between two ticks.</param>
public sealed class VantorTimerService(ITimeProvider timeProvider, float tickFrequency)
    : TimerSubscriptions<ITimerListener>(timeProvider), ITimerService, IUpdateable
{
    private readonly ITimeProvider timeProvider = timeProvider;
    private float timeLeft;

    public void Load(IGlobalUpdateManager globalUpdateManager, Action<ITimerService>? callback)
    {
        timeLeft = tickFrequency;
        globalUpdateManager.AddToUpdate(this);
        timeProvider.Begin();
        callback?.Invoke(this);
    }

    /// <param name="serverTime">Unix milliseconds.</param>
    public void UpdateServerTime(long serverTime) => (timeProvider as VantorDateTimeUtcProvider)?.UpdateServerTime(serverTime);

    public void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
        timeLeft -= unscaledDeltaTime;
        if (timeLeft <= 0) Tick(tickFrequency);
    }

    /// <summary>What a long frame left over stays due, one tick a frame, so that the ticks keep their rhythm.</summary>
    public override void Tick(float timeElapsed)
    {
        timeLeft += timeElapsed;
        base.Tick(timeElapsed);
    }
}
