using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The icon of a card screen's tab: flying cards land on it.</summary>
public sealed class NavBarAnimationTarget : AnimatedRewardTarget
{
    private const float StepSeconds = 0.1f;

    protected override Tween Pulse(Tween tween, Vector3 restingScale) =>
        tween.Scale(0.7f * restingScale, StepSeconds).Scale(1.3f * restingScale, StepSeconds).Scale(restingScale, StepSeconds);
}
