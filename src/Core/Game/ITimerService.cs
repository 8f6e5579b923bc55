namespace Vantor;

/// <summary>The game's one source of the current time and of calls at a later one.</summary>
public interface ITimerService
{
    /// <summary>UTC, corrected by the game server.</summary>
    DateTime now { get; }

    long GetUnixTimeStampInSeconds();

    long GetUnixTimeStampInMilliseconds();

    void Load(IGlobalUpdateManager globalUpdateManager, Action<ITimerService>? callback);

    /// <summary>As the other one, from now on.</summary>
    bool Subscribe(ITimerListener listener, float duration, out uint requestId, bool loop);

    /// <summary>Tells the listener once, or again and again, when the duration has passed.</summary>
    /// <param name="duration">Seconds.</param>
    /// <param name="initialTime">Since when it runs; whatever was missed since is reported at once.</param>
    /// <returns>False where a single duration has already passed: the listener knows it now, and nothing is kept.</returns>
    bool Subscribe(ITimerListener listener, float duration, DateTime initialTime, out uint requestId, bool loop);

    /// <summary>Takes effect at the start of the next tick, before anybody else is told anything.</summary>
    void Unsubscribe(uint id);

    bool Contains(uint id);

    /// <summary>Forgets everybody without a word.</summary>
    void Clear();

    void Tick(float timeElapsed);
}
