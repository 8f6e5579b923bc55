using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>
/// Milestones for advertising campaigns, apart from the game's own events. They are only logged, unless there is a listener.
/// </summary>
public sealed class MobileAnalytics
{
    public delegate void EventLogged(string name, IReadOnlyDictionary<string, double> parameters);

    public event EventLogged? Logged;

    public static void LogEvent(string name, params (string Name, double Value)[] parameters)
    {
        Log.Info($"[MobileAnalytics] {name}");
        Stage
            .CurrentOrNone?.Get<MobileAnalytics>()
            .Logged?.Invoke(name, parameters.ToDictionary(entry => entry.Name, entry => entry.Value));
    }
}
