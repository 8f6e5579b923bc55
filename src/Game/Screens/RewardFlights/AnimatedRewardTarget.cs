using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Where rewards of one kind fly to.</summary>
public interface IAnimatedRewardTarget
{
    /// <summary>Returns null while there is nowhere to fly to.</summary>
    Transform? TryGetTarget();

    void NotifyTargetReached();
}

/// <summary>An icon that rewards fly to. It pulses when one arrives.</summary>
public class AnimatedRewardTarget : Component, IAnimatedRewardTarget
{
    [Authored]
    private Transform? target;

    private Vector3 originalScale;

    public Transform? TryGetTarget() => target;

    public virtual void NotifyTargetReached()
    {
        if (this.target is not { Object.IsAlive: true } target)
            return;

        Tween.CancelAll(target.Object);
        Pulse(Tween.On(target.Object), originalScale).Call(HandleAnimationFinished);
    }

    public virtual void HandleAnimationFinished() => target?.LocalScale = originalScale;

    protected virtual Tween Pulse(Tween tween, Vector3 restingScale) =>
        tween
            .Scale(0.7f * restingScale, 0.05f)
            .Join()
            .ScaleX(1.5f * restingScale.X, 0.15f, loops: 2, pingPong: true)
            .Join()
            .ScaleY(1.5f * restingScale.Y, 0.15f, loops: 2, pingPong: true)
            .Scale(restingScale, 0.1f);

    protected override void OnCreated() => originalScale = target?.LocalScale ?? Vector3.One;
}
