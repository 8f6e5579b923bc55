/*
 * Gives reward flights a transform to head for and pulses it on each arrival. OnCreated stores the
 * resting scale, and the pulse is computed from that and not from the current scale, so
 * overlapping arrivals can't make the icon drift in size.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>An icon that rewards fly to. It pulses when one arrives.</summary>
public sealed class AnimatedRewardTarget : Component, IAnimatedRewardTarget
{
    [Authored]
    private Transform? target;

    private Vector3 originalScale;

    public Transform? TryGetTarget() => target;

    public void NotifyTargetReached()
    {
        if (this.target is not { Object.IsAlive: true } target)
            return;

        // A pulse still running would fight with the new one over the scale.
        Tween.CancelAll(target.Object);
        Tween
            .On(target.Object)
            .Scale(0.7f * originalScale, 0.05f)
            .Join()
            .ScaleX(1.5f * originalScale.X, 0.15f, loops: 2, pingPong: true)
            .Join()
            .ScaleY(1.5f * originalScale.Y, 0.15f, loops: 2, pingPong: true)
            .Scale(originalScale, 0.1f)
            .Call(HandleAnimationFinished);
    }

    public void HandleAnimationFinished() => target?.LocalScale = originalScale;

    protected override void OnCreated() => originalScale = target?.LocalScale ?? Vector3.One;
}
