using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// How the content moves after the player lets go. Its speed changes in fixed steps, but it moves in every frame, because
/// moving in fixed steps would stutter. Finally, any overhang past an end is compressed, so the content lags behind the
/// finger there like a rubber band.
/// </summary>
public sealed partial class CustomScroller
{
    private const float StrongestFlexScaling = 0.5f;

    /// <summary>The share of the wheel's way that is left falls to a third in this many seconds.</summary>
    private const float WheelSeconds = 0.07f;

    public void DoFixedUpdate(float fixedDeltaTime)
    {
        if (!IsLeftAlone)
            return;

        if (_canFlex && Measure().WayBack is var way and not 0)
            PullBack(way);
        scrollVelocity *= inertiaFalloff;
        if (Math.Abs(scrollVelocity) <= inertiaEndThreshold)
            scrollVelocity = 0;
    }

    public void DoLateUpdate(float deltaTime, float unscaledDeltaTime)
    {
        if (!IsShown)
            return;

        if (enabledWhenTimeIsPaused && Clock.Scale == 0)
            DoFixedUpdate(unscaledDeltaTime); // fixed steps don't run while the game is paused
        if (!IsLeftAlone)
            wheelWay = 0;
        else if (wheelWay != 0)
            FollowWheel(unscaledDeltaTime);
        else if (HasInertia())
            RunOn(enabledWhenTimeIsPaused ? unscaledDeltaTime : deltaTime);
        if (_canFlex)
            Flex();
        else
            Clamp();
        UpdateVisibility();
    }

    /// <summary>Shows the rows that are in sight and hides the others. Every update does it, too.</summary>
    public void UpdateVisibility()
    {
        var seen = visibilityArea ?? Transform;
        contentContainer!.UpdateVisibility(Bring(seen.Rect, seen, contentContainer.transform));
    }

    /// <summary>Ends much sooner than a flick does, or a button would slide away under the mouse.</summary>
    private void FollowWheel(float seconds)
    {
        var step = Math.Abs(wheelWay) < 1 ? wheelWay : wheelWay * (1 - MathF.Exp(-seconds / WheelSeconds));
        wheelWay -= step;
        Scroll(step);
    }

    private void RunOn(float seconds)
    {
        var way = scrollVelocity * seconds;
        if (_canFlex && Measure().WayBack is var wayBack and not 0 && way / wayBack >= 1)
        {
            way = wayBack; // it has reached the end and stops there
            scrollVelocity = 0;
        }

        Scroll(way);
    }

    private void PullBack(float way)
    {
        var direction = MathF.Sign(way);
        var speed = scrollVelocity * direction;
        if (speed < 0)
            speed *= flexInertiaFalloff;
        scrollVelocity = (speed + flexSnapBackAcceleration) * direction;
        if (flexEventTriggered || Measure().IsSmall || Math.Abs(way) <= flexEventThreshold)
            return;

        flexEventTriggered = true;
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

    /// <summary>Compresses the overhang, more strongly the larger it is. The last frame's compression is undone first.</summary>
    private void Flex()
    {
        var way = Measure().WayBack;
        if (way == 0)
        {
            lastAppliedFlexScaling = 0;
            return;
        }

        var direction = MathF.Sign(way);
        var tooFar = Math.Abs(way) - flexMaxDistance / 2;
        if (tooFar > 0)
        {
            lastAppliedFlexScaling = StrongestFlexScaling;
            HoldBack(tooFar * direction);
            return;
        }

        var overhang = Math.Abs(way) / (lastAppliedFlexScaling == 0 ? 1 : lastAppliedFlexScaling);
        lastAppliedFlexScaling = flexCurve.Evaluate(overhang / flexMaxDistance);
        Scroll(way - direction * overhang * lastAppliedFlexScaling);
    }

    private void HoldBack(float way)
    {
        if (!flexEventTriggered && !isAutoScrolling)
        {
            flexHardLimitReached = true;
            onFlexHardLimitReached?.Invoke(way >= 0);
        }

        Scroll(way);
    }
}

/// <summary>The most recent steps of a drag. They give the content its speed when the player lets go.</summary>
internal sealed class DragSteps
{
    /// <summary>If the pointer rests this long before the release, the content isn't thrown.</summary>
    private const float RestSeconds = 0.1f;

    private readonly Queue<float> steps = new();
    private double newest;

    public void Clear() => steps.Clear();

    public void Add(float step, int most, double now)
    {
        if (steps.Count > 0 && step * steps.Peek() < 0)
            steps.Clear(); // the drag changed direction
        steps.Enqueue(step);
        if (steps.Count > most)
            steps.Dequeue();
        newest = now;
    }

    public float Average(double now) => steps.Count == 0 || now - newest > RestSeconds ? 0 : steps.Average();
}
