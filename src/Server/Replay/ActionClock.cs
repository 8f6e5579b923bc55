using Tessaro.Core;

namespace Vantor.Server;

/// <summary>Shows the time of the action that is being repeated. Nothing ends by itself: whatever did is an action of its own.</summary>
internal sealed class ActionClock : ITimerService
{
    public DateTime now { get; set; }

    public long GetUnixTimeStampInSeconds() => GetUnixTimeStampInMilliseconds() / 1000;

    public long GetUnixTimeStampInMilliseconds() => UnixTime.ToMilliseconds(now);

    public void Load(IGlobalUpdateManager globalUpdateManager, Action<ITimerService>? callback) => callback?.Invoke(this);

    public bool Subscribe(ITimerListener listener, float duration, out uint requestId, bool loop)
    {
        requestId = 0;
        return true;
    }

    public bool Subscribe(ITimerListener listener, float duration, DateTime initialTime, out uint requestId, bool loop) =>
        Subscribe(listener, duration, out requestId, loop);

    public void Unsubscribe(uint id) { }

    public bool Contains(uint id) => false;

    public void Clear() { }

    public void Tick(float timeElapsed) { }
}
