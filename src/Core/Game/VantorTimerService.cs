using Tessaro.Services.Time;

namespace Vantor;

/// <summary>Ticks in real time and asks the game's clock what has passed.</summary>
/// <param name="tickFrequency">Seconds between two ticks.</param>
public sealed class VantorTimerService(ITimeProvider timeProvider, float tickFrequency)
    : TickingTimerSubscriptions<ITimerListener>(timeProvider, tickFrequency),
        ITimerService,
        IUpdateable
{
    public void Load(IGlobalUpdateManager globalUpdateManager, Action<ITimerService>? callback)
    {
        Begin();
        globalUpdateManager.AddToUpdate(this);
        callback?.Invoke(this);
    }

    /// <param name="serverTime">Unix milliseconds.</param>
    public void UpdateServerTime(long serverTime) => (TimeProvider as VantorDateTimeUtcProvider)?.UpdateServerTime(serverTime);

    /// <inheritdoc cref="VantorDateTimeUtcProvider.ExpectJump"/>
    public void ExpectJump() => (TimeProvider as VantorDateTimeUtcProvider)?.ExpectJump();
}
