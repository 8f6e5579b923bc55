using Tessaro.Engine;

namespace Vantor;

/// <content>
/// What content does by itself once it was let go. Fixed steps change its speed, but each frame moves it: fixed steps come in
/// another rhythm and would make it stutter. Last, what hangs over an end is pressed together, so that no frame shows it as
/// far out as it was pulled.
/// </content>
public sealed partial class CustomScroller
{
    private const float StrongestFlexScaling = 0.5f;

    public void DoFixedUpdate(float fixedDeltaTime)
    {
        if (!IsLeftAlone) return;

        if (_canFlex && Measure().WayBack is var way and not 0) PullBack(way);
        _scrollVelocity *= _inertiaFalloff;
        if (Math.Abs(_scrollVelocity) <= _inertiaEndThreshold) _scrollVelocity = 0;
    }

    public void DoLateUpdate(float deltaTime, float unscaledDeltaTime)
    {
        if (!IsShown) return;

        if (_enabledWhenTimeIsPaused && Clock.Scale == 0) DoFixedUpdate(unscaledDeltaTime); // there are no others meanwhile
        if (IsLeftAlone && HasInertia()) RunOn(_enabledWhenTimeIsPaused ? unscaledDeltaTime : deltaTime);
        if (_canFlex) Flex();
        else Clamp();

        var seen = _visibilityArea ?? Transform;
        _contentContainer!.UpdateVisibility(Bring(seen.Rect, seen, _contentContainer.transform));
    }

    private void RunOn(float seconds)
    {
        var way = _scrollVelocity * seconds;
        if (_canFlex && Measure().WayBack is var wayBack and not 0 && way / wayBack >= 1)
        {
            way = wayBack; // back at its end, where it stays
            _scrollVelocity = 0;
        }

        Scroll(way);
    }

    private void PullBack(float way)
    {
        var direction = MathF.Sign(way);
        var speed = _scrollVelocity * direction;
        if (speed < 0) speed *= _flexInertiaFalloff;
        _scrollVelocity = (speed + _flexSnapBackAcceleration) * direction;
        if (_flexEventTriggered || Measure().IsSmall || Math.Abs(way) <= _flexEventThreshold) return;

        _flexEventTriggered = true;
        onFlexThresholdTriggered?.Invoke(way > 0);
    }

    private void Clamp()
    {
        if (Measure().WayBack is var way and not 0)
        {
            Scroll(way);
            onEnforcedHardLimit?.Invoke();
        }
    }

    /// <summary>Shows less of the overhang the larger it is. What the last frame took off is given back first.</summary>
    private void Flex()
    {
        var way = Measure().WayBack;
        if (way == 0)
        {
            _lastAppliedFlexScaling = 0;
            return;
        }

        var direction = MathF.Sign(way);
        var tooFar = Math.Abs(way) - _flexMaxDistance / 2;
        if (tooFar > 0)
        {
            _lastAppliedFlexScaling = StrongestFlexScaling;
            HoldBack(tooFar * direction);
            return;
        }

        var overhang = Math.Abs(way) / (_lastAppliedFlexScaling == 0 ? 1 : _lastAppliedFlexScaling);
        _lastAppliedFlexScaling = _flexCurve.Evaluate(overhang / _flexMaxDistance);
        Scroll(way - direction * overhang * _lastAppliedFlexScaling);
    }

    private void HoldBack(float way)
    {
        if (!_flexEventTriggered && !isAutoScrolling)
        {
            _flexHardLimitReached = true;
            onFlexHardLimitReached?.Invoke(way >= 0);
        }

        Scroll(way);
    }
}
