/*
 * Moves the alpha of the target's Graphic from startValue to the authored tweenValue; startValue
 * must be set before Apply, by TakeStartValue or from outside.
 */
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>Fades what the object itself draws.</summary>
[Authored]
public sealed class TweenAlphaObject() : BaseTweenObject(TweenType.TweenAlpha)
{
    [Authored]
    public float tweenValue;

    public float startValue { get; set; }

    internal override void TakeStartValue(SceneObject target) => startValue = GraphicOf(target).Alpha;

    /// <summary>
    /// Null elapsed sets the end value directly. The equation takes the change, not the end: from 1
    /// to 0.25 it gets -0.75.
    /// </summary>
    internal override void Apply(SceneObject target, float? elapsed) =>
        GraphicOf(target).Alpha = elapsed is { } time
            ? TweenEquations.ChangeFloat(time, startValue, tweenValue - startValue, totalTime, ease)
            : tweenValue;

    private static Graphic GraphicOf(SceneObject target) =>
        target.Get<Graphic>() ?? throw new InvalidOperationException($"{target.Path} draws nothing that could fade.");
}
