using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

/// <summary>Moves the whole player to a place in the world.</summary>
[Authored]
public sealed class PlotpointPanAction : PlotpointAction
{
    [Authored]
    private Ease easing;

    [Authored]
    private Vector3 finalPos;

    [Authored]
    private float seconds;

    [Authored]
    private float delay;

    private TweenDriver driver = null!;
    private TweenPositionObject? tween;

    public override void Initialize(IPlotpoint plotpoint) =>
        driver = (plotpoint as Component)?.Object.GetOrAdd<TweenDriver>()
            ?? throw new ArgumentException("[PlotpointPanAction] A plotpoint that is not a scene object cannot be panned.");

    public override void Execute(IPlotpointFrame currentFrame) =>
        driver.TweenPosition(
            tween = new TweenPositionObject
            {
                delay = Math.Max(0, delay),
                ease = easing,
                tweenValue = finalPos,
                totalTime = Math.Max(0, seconds),
            }
        );

    public override void ForceComplete()
    {
        if (tween is null)
            return;

        // Ends the movement instead of shortening it: one that still waits for its delay would undo a later pan.
        (tween.canStart, tween.ended) = (true, true);
        driver.Transform.Position = finalPos;
    }

    public override void Cleanup() { }
}
