using Tessaro.Services.Time;

namespace Vantor;

/// <summary>The game's one source of the current time and of calls at a later one.</summary>
public interface ITimerService
{
    /// <summary>UTC, corrected by the game server.</summary>
    DateTime now { get; }

    long GetUnixTimeStampInSeconds();

    long GetUnixTimeStampInMilliseconds();

    void Load(IGlobalUpdateManager globalUpdateManager, Action<ITimerService>? callback);

    /// <summary>The same for a duration that begins now.</summary>
    bool Subscribe(ITimerListener listener, float duration, out uint requestId, bool loop);

    /// <summary>Tells the listener once, or again and again, when the duration has passed.</summary>
    /// <param name="duration">Seconds.</param>
    /// <param name="initialTime">When the duration began. What has passed since then is reported at once.</param>
    /// <returns>False if a single duration has already passed. The listener has been told then, and isn't subscribed.</returns>
    bool Subscribe(ITimerListener listener, float duration, DateTime initialTime, out uint requestId, bool loop);

    /// <summary>Takes effect at the start of the next tick, before any listener is called.</summary>
    void Unsubscribe(uint id);

    bool Contains(uint id);

    /// <summary>Drops all subscriptions without telling the listeners.</summary>
    void Clear();

    void Tick(float timeElapsed);

    /// <summary>After a sleep or a pause, tells these listeners what has passed without waiting for the next tick.</summary>
    void CatchUp(Predicate<Tessaro.Services.Time.ITimerListener> isMeant) { }
}

/// <summary>Is told how a duration passes, after subscribing to it at the game's <see cref="ITimerService"/>.</summary>
public interface ITimerListener : Tessaro.Services.Time.ITimerListener;

/// <summary>Ticks in real time and asks the game's clock what has passed.</summary>
/// <param name="tickFrequency">Seconds between two ticks.</param>
public sealed class VantorTimerService(ITimeProvider timeProvider, float tickFrequency)
    : TickingTimerSubscriptions<ITimerListener>(timeProvider, tickFrequency),
        ITimerService,
        IUpdateable
{
    private readonly TimeSpan longestPause = TimeSpan.FromSeconds(2 * tickFrequency);
    private DateTime lastTick;

    public void Load(IGlobalUpdateManager globalUpdateManager, Action<ITimerService>? callback)
    {
        Begin();
        lastTick = now;
        globalUpdateManager.AddToUpdate(this);
        callback?.Invoke(this);
    }

    public override void Tick(float timeElapsed)
    {
        lastTick = now;
        base.Tick(timeElapsed);
    }

    public void CatchUp(Predicate<Tessaro.Services.Time.ITimerListener> isMeant)
    {
        if (now - lastTick <= longestPause)
            return;

        lastTick = now; // what they do now may ask for the same
        TellAtOnce(isMeant);
    }

    /// <param name="serverTime">Unix milliseconds.</param>
    public void UpdateServerTime(long serverTime) => (TimeProvider as VantorDateTimeUtcProvider)?.UpdateServerTime(serverTime);

    /// <inheritdoc cref="VantorDateTimeUtcProvider.ExpectJump"/>
    public void ExpectJump() => (TimeProvider as VantorDateTimeUtcProvider)?.ExpectJump();
}
