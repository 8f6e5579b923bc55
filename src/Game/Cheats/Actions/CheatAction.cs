namespace Vantor;

/// <summary>A change that only a server with the debug setting accepts.</summary>
public abstract class CheatAction(ITimerService? timerService) : IAction
{
    public long timestamp = timerService?.GetUnixTimeStampInMilliseconds() ?? 0;

    public abstract void Do();
}
