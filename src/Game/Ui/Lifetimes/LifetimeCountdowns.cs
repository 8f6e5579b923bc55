using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

public static class LifetimeCountdowns
{
    /// <summary>Well below a second, or a label would skip one now and then.</summary>
    private const float SecondsBetweenTicks = 0.25f;

    /// <summary>Shows the time that is left in the label, from now until the lifetime ends.</summary>
    /// <param name="onTick">Called before each update, for whatever else follows the clock.</param>
    /// <param name="toMinExpression">Whether the last minute is shown in seconds alone.</param>
    public static void CountDown(
        this Lifetime lifetime,
        Label label,
        Func<long> millisecondsLeft,
        Action? onTick = null,
        bool toMinExpression = true
    ) =>
        lifetime.EachTick(() =>
        {
            onTick?.Invoke();
            label.Text = TimeFormatter.TimeFormat(millisecondsLeft(), toMinExpression);
        });

    /// <summary>Calls it as often as a countdown needs, for one that does more than fill a label.</summary>
    public static void EachTick(this Lifetime lifetime, Action show) => lifetime.Every(SecondsBetweenTicks, show);
}
