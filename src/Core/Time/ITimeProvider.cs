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
