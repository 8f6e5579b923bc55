using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>An icon that takes rewards in, and jumps with joy about each.</summary>
public sealed class AnimatedRewardTarget : Component, IAnimatedRewardTarget
{
    [Authored] private Transform? _target;

    private Vector3 _originalScale;

    public Transform? TryGetTarget() => _target;

    public void NotifyTargetReached()
    {
        if (_target is not { Object.IsAlive: true } target) return;

        Tween.CancelAll(target.Object);
        Tween.On(target.Object).Scale(0.7f * _originalScale, 0.05f).Scale(1.5f * _originalScale, 0.1f).Scale(_originalScale, 0.15f);
    }

    protected override void OnCreated() => _originalScale = _target?.LocalScale ?? Vector3.One;
}
