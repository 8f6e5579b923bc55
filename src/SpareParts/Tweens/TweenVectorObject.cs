/*
 * Carries out a tween of a Vector3 and leaves it to subclasses which property of the transform is
 * meant. TakeStartValue has to run first: Apply eases from the value it kept towards tweenValue,
 * or writes tweenValue itself when elapsed is null.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>A change of three numbers at once.</summary>
public abstract class TweenVectorObject(TweenType tweenType) : BaseTweenObject(tweenType)
{
    [Authored]
    public Vector3 tweenValue;

    public Vector3 startValue { get; set; }

    internal override void TakeStartValue(SceneObject target) => startValue = Read(target.Transform);

    internal override void Apply(SceneObject target, float? elapsed) =>
        Write(
            target.Transform,
            elapsed is { } time
                ? TweenEquations.ChangeVector(time, startValue, tweenValue - startValue, totalTime, ease)
                : tweenValue
        );

    protected abstract Vector3 Read(Transform transform);

    protected abstract void Write(Transform transform, Vector3 value);
}
