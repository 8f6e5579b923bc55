using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Moves its content along one axis: by drags and the mouse wheel, after which it runs out slowly, and by itself to one of
/// the content's children. Past its end the content stretches like rubber and springs back.
/// </summary>
/// <remarks>
/// A drag moves the content at once. Let go, it has a speed, which only fixed steps change; but each frame moves it, since
/// fixed steps come in another rhythm and would make it stutter. Last, what hangs over is pressed together, so that no
/// frame shows it as far out as the finger is.
/// </remarks>
public sealed class CustomScroller : TapArea, IDragHandler, IWheelHandler, IFixedUpdateable, ILateUpdateable
{
    private const float StrongestFlexScaling = 0.5f;
    private const float ShortestAutoScroll = 0.01f;

    /// <summary>How far one notch of the mouse wheel moves the content.</summary>
    private const float WheelStep = 160;

    /// <summary>Seconds between two steps of a drag for which <see cref="_inertiaStrength"/> is made.</summary>
    private const float UsualFrame = 1 / 60f;

    [Authored] private IScrollContent? _contentContainer;
    [Authored] private ScrollAxis _scrollAxis = ScrollAxis.X;
    [Authored] private float _scrollMultiplier = 1;
    [Authored] private SmallContentHandling _whenContentFitsWithinScrollArea;
    [Authored] private float _autoScrollDuration = 1;
    [Authored] private Curve _autoScrollEasing = Curve.Parse("0: 0, 1: 1");
    [Authored] private bool _autoScrollUsesFullScrollArea;
    [Authored] private float _inertiaStrength = 10;
    [Authored] private float _inertiaBeginThreshold = 0.25f;
    [Authored] private float _inertiaEndThreshold = 0.05f;
    [Authored] private float _inertiaFalloff = 0.95f;
    [Authored] private int _inertiaAverageOverFrames = 3;
    [Authored] private bool _enabledWhenTimeIsPaused = true;
    [Authored] private bool _canFlex = true;
    [Authored] private float _flexMaxDistance = 1000;
    [Authored] private float _flexInertiaFalloff = 0.85f;
    [Authored] private float _flexSnapBackAcceleration = 10;
    [Authored] private float _flexEventThreshold = 100;
    [Authored] private Curve _flexCurve = Curve.Parse("0: 1, 1: .5 linear");
    [Authored] private Transform? _visibilityArea;

    private readonly DragSteps dragSteps = new();
    private IGlobalUpdateManager? _globalUpdateManager;
    private float _scrollVelocity;
    private float _dragEnd;
    private bool _flexEventTriggered;
    private bool _flexHardLimitReached;
    private float _lastAppliedFlexScaling;
    private AutoScroll? autoScroll;

    public enum SnapTarget
    {
        None = 0,
        Top = 1,
        Bottom = 2,
    }

    public event Action? onBeginDrag;

    /// <summary>The content moved.</summary>
    public event Action? onMoved;

    /// <summary>Content that can't stretch was put back to its end.</summary>
    public event Action? onEnforcedHardLimit;

    /// <summary>Let go while stretched far; true at the upper or right end.</summary>
    public event Action<bool>? onFlexThresholdTriggered;

    /// <summary>Stretched as far as it goes; true when it is held back upwards or to the right.</summary>
    public event Action<bool>? onFlexHardLimitReached;

    public event Action? onFlexHardLimitLeft;

    public bool isScrolling => isBeingDragged || isAutoScrolling || HasInertia();

    public bool isAutoScrolling => autoScroll?.Routine is not null;

    public bool isBeingDragged { get; private set; }

    public bool isLocked { get; private set; }

    public bool canFlex => _canFlex;

    private bool IsShown => Object.IsActive && _contentContainer is { } content && content.transform.Object.IsActive;

    private bool IsLeftAlone => IsShown && !isAutoScrolling && !isBeingDragged;

    private Extent Area => ExtentOf(Transform.Rect, Transform);

    /// <summary>Where targets are brought to.</summary>
    private Extent Reference => _autoScrollUsesFullScrollArea ? Area : Measure().Limits;

    /// <summary>What a speed of 1 comes to until it has run out.</summary>
    private float WayOfInertia => Clock.FixedDelta * _inertiaFalloff / (1 - _inertiaFalloff);

    public void Init(IGlobalUpdateManager globalUpdateManager)
    {
        _globalUpdateManager = globalUpdateManager;
        globalUpdateManager.AddToFixedUpdate(this);
        globalUpdateManager.AddToLateUpdate(this);
    }

    public void Init(Component scrollContent, IGlobalUpdateManager globalUpdateManager)
    {
        _contentContainer = (IScrollContent)scrollContent;
        Init(globalUpdateManager);
    }

    public bool HasInertia() => Math.Abs(_scrollVelocity) > _inertiaBeginThreshold;

    /// <summary>The player can't scroll, and no auto-scroll begins.</summary>
    public void Lock() => isLocked = true;

    public void Unlock() => isLocked = false;

    public void UnlockAndStopScrolling()
    {
        Unlock();
        CancelAutoScroll();
    }

    /// <summary>Whether the content may stretch past its ends.</summary>
    public void SetFlex(bool canFlex) => _canFlex = canFlex;

    /// <summary>Stops the content where it is, also under the player's finger.</summary>
    public void CancelManualDrag()
    {
        isBeingDragged = false;
        dragSteps.Clear();
        _scrollVelocity = 0;
    }

    /// <summary>Brings a child of the content into view.</summary>
    /// <param name="onComplete">Called when it is there, at once when there is nothing to do; never after a cancel.</param>
    /// <param name="ignoreDuration">Goes there in one step.</param>
    /// <param name="onSkip">Called instead when the scroller is locked, dragged or already on its way somewhere.</param>
    public void AutoScrollTo(
        Transform contentChildTransform, AutoScrollParameters parameters, Action? onComplete = null, bool ignoreDuration = false, Action? onSkip = null)
    {
        if (isLocked || isBeingDragged || (isAutoScrolling && !autoScroll!.IsSnap))
        {
            onSkip?.Invoke();
            return;
        }

        CancelManualDrag();
        CancelAutoScroll();
        if (parameters.lockOnStart) Lock();
        if (FindWay(contentChildTransform, parameters.alignment) is { } way)
        {
            autoScroll = new AutoScroll(Measure().Shorten(way), parameters, ignoreDuration, onComplete);
            return;
        }

        if (parameters.unlockOnEnd) Unlock();
        onComplete?.Invoke();
    }

    public void CancelAutoScroll()
    {
        if (autoScroll is not { } cancelled) return;

        autoScroll = null;
        cancelled.Routine?.Stop();
        if (cancelled.Parameters.unlockOnEnd) Unlock();
    }

    /// <summary>To the start or the end of the content.</summary>
    public void SnapToTarget(SnapTarget snapTarget)
    {
        var place = Measure();
        if (snapTarget is SnapTarget.Top) Scroll(place.Shorten(place.Limits.Max - place.Content.Max));
        if (snapTarget is SnapTarget.Bottom) Scroll(place.Shorten(place.Limits.Min - place.Content.Min));
    }

    /// <summary>Puts the content's pivot there, measured from that of its parent.</summary>
    public void ScrollToPosition(float x, float y)
    {
        if (_contentContainer is not { } content) return;

        content.transform.LocalPosition = new Vector3(x, y, 0);
        onMoved?.Invoke();
    }

    public RelativePosition GetContentPointRelativePosition(Vector3 contentPoint, Transform contentTransform)
    {
        var point = Along(Transform.ToLocal(contentTransform.ToWorld(contentPoint)));
        if (point > Reference.Max) return IsVertical ? RelativePosition.Top : RelativePosition.Right;
        if (point < Reference.Min) return IsVertical ? RelativePosition.Bottom : RelativePosition.Left;

        return RelativePosition.Inside;
    }

    public RelativePosition GetContentChildRelativePosition(Transform child)
    {
        GetTargetLimits(child, out var minDelta, out var maxDelta);
        return (minDelta >= 0, maxDelta > 0) switch
        {
            (true, true) => IsVertical ? RelativePosition.Bottom : RelativePosition.Left,
            (false, false) => IsVertical ? RelativePosition.Top : RelativePosition.Right,
            (true, false) => RelativePosition.LargerThanScrollArea,
            (false, true) => RelativePosition.Inside,
        };
    }

    /// <summary>How far to scroll until the child lies at the lower or left end, and at the upper or right one.</summary>
    public void GetTargetLimits(Transform child, out float minDelta, out float maxDelta)
    {
        var (reference, target) = (Reference, ExtentOf(child.Rect, child));
        minDelta = reference.Min - target.Min;
        maxDelta = reference.Max - target.Max;
    }

    /// <summary>Whether all of the child lies in the scroll area.</summary>
    public bool isTargetPartlyVisible(Transform child)
    {
        var (area, target) = (Area, ExtentOf(child.Rect, child));
        return area.Min <= target.Min && area.Max >= target.Max;
    }

    public void GetLimitInfo(out float limitMin, out float limitMax, out float contentMin, out float contentMax)
    {
        var place = Measure();
        (limitMin, limitMax) = (place.Limits.Min, place.Limits.Max);
        (contentMin, contentMax) = (place.Content.Min, place.Content.Max);
    }

    /// <summary>Takes over a drag that began on something inside.</summary>
    public void TakeDrag(PointerEvent pointer)
    {
        pointer.DragTarget = this;
        OnBeginDrag(pointer);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (isLocked || (!_enabledWhenTimeIsPaused && Clock.Scale == 0))
        {
            pointer.DragTarget = null;
            return;
        }

        CancelAutoScroll();
        CancelManualDrag();
        isBeingDragged = true;
        _flexEventTriggered = _flexHardLimitReached = false;
        _dragEnd = PlaceOf(pointer);
        onBeginDrag?.Invoke();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!isBeingDragged)
        {
            pointer.DragTarget = null;
            return;
        }

        var place = PlaceOf(pointer);
        var step = _scrollMultiplier * (place - _dragEnd);
        _dragEnd = place;
        Scroll(step);
        dragSteps.Add(step, _inertiaAverageOverFrames, Clock.UnscaledNow);
        if (!_flexHardLimitReached) return;

        _flexHardLimitReached = false;
        onFlexHardLimitLeft?.Invoke();
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (!isBeingDragged) return;

        var speed = _inertiaStrength * dragSteps.Average(Clock.UnscaledNow);
        if (Clock.UnscaledDelta is > 0 and < UsualFrame) speed *= UsualFrame / Clock.UnscaledDelta; // fast screens see smaller steps
        CancelManualDrag();
        _scrollVelocity = speed;
    }

    public void OnWheel(PointerEvent pointer, Vector2 steps)
    {
        if (isLocked || isBeingDragged) return;

        CancelAutoScroll();
        onBeginDrag?.Invoke();
        var way = WheelStep * (IsVertical ? -steps.Y : steps.Y - steps.X);
        _scrollVelocity = Measure().Shorten(_scrollVelocity * WayOfInertia + way) / WayOfInertia;
    }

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

    protected override void OnUpdate() => StartPendingAutoScroll();

    /// <summary>Whoever hides a list lets go of it; its release would never arrive.</summary>
    protected override void OnDisabled()
    {
        CancelManualDrag();
        CancelAutoScroll();
        base.OnDisabled();
    }

    protected override void OnDestroyed()
    {
        _globalUpdateManager?.RemoveFromFixedUpdate(this);
        _globalUpdateManager?.RemoveFromLateUpdate(this);
        base.OnDestroyed();
    }

    private bool IsVertical => _scrollAxis switch
    {
        ScrollAxis.X => false,
        ScrollAxis.Y => true,
        _ => throw new NotImplementedException($"CustomScroller does not know how to handle ScrollAxis: {_scrollAxis}"),
    };

    private static Rect Bring(Rect rect, Transform from, Transform to)
    {
        var low = to.ToLocal(from.ToWorld(new Vector3(rect.Left, rect.Bottom, 0)));
        var high = to.ToLocal(from.ToWorld(new Vector3(rect.Right, rect.Top, 0)));
        return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    private float Along(Vector3 point) => IsVertical ? point.Y : point.X;

    private float PlaceOf(PointerEvent pointer) => Along(Transform.ToLocal(new Vector3(pointer.WorldPosition, 0)));

    private Extent ExtentOf(Rect rect, Transform from)
    {
        var own = from == Transform ? rect : Bring(rect, from, Transform);
        return IsVertical ? new Extent(own.Bottom, own.Top) : new Extent(own.Left, own.Right);
    }

    private ScrollPlace Measure()
    {
        var area = Area;
        if (_contentContainer is not { } container) return new ScrollPlace(area, area, IsSmall: false);

        var content = ExtentOf(container.scrollableRect, container.transform);
        var isSmall = content.Length < area.Length;
        return new ScrollPlace(content, isSmall ? PlaceSmall(content.Length, area) : area, isSmall);
    }

    private Extent PlaceSmall(float length, Extent area) => _whenContentFitsWithinScrollArea switch
    {
        SmallContentHandling.SlideAcrossScrollArea => area,
        SmallContentHandling.CenterInScrollArea => new Extent(area.Centre - length / 2, area.Centre + length / 2),
        SmallContentHandling.ClampToMaxOfScrollArea => area with { Min = area.Max - length },
        SmallContentHandling.ClampToMinOfScrollArea => area with { Max = area.Min + length },
        _ => throw new NotImplementedException($"CustomScroller does not know how to handle SmallContentHandling: {_whenContentFitsWithinScrollArea}"),
    };

    private void Scroll(float way)
    {
        if (_contentContainer is not { } content) return;

        content.transform.LocalPosition += IsVertical ? new Vector3(0, way, 0) : new Vector3(way, 0, 0);
        onMoved?.Invoke();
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

    /// <summary>Null when the target is already visible and nothing more is asked.</summary>
    private float? FindWay(Transform child, AutoScrollAlignment alignment)
    {
        GetTargetLimits(child, out var minDelta, out var maxDelta);
        return alignment switch
        {
            AutoScrollAlignment.TargetVisible => GetContentChildRelativePosition(child) switch
            {
                RelativePosition.Top or RelativePosition.Right => maxDelta,
                RelativePosition.Bottom or RelativePosition.Left => minDelta,
                _ => null,
            },
            AutoScrollAlignment.TargetCentered => (minDelta + maxDelta) / 2,
            AutoScrollAlignment.TargetAlongMinimum => minDelta,
            AutoScrollAlignment.TargetAlongMaximum => maxDelta,
            _ => throw new NotImplementedException($"CustomScroller does not know how to handle AutoScrollAlignment: {alignment}"),
        };
    }

    private void StartPendingAutoScroll()
    {
        if (autoScroll is { Routine: null } pending) pending.Routine = Run(Go(pending));
    }

    private IEnumerator Go(AutoScroll scroll)
    {
        var reached = _autoScrollEasing.Evaluate(0);
        var time = scroll.IsSnap ? _autoScrollDuration : 0;
        while (time <= _autoScrollDuration && Math.Abs(scroll.Way) > ShortestAutoScroll)
        {
            time += _enabledWhenTimeIsPaused ? Clock.UnscaledDelta : Clock.Delta;
            var share = _autoScrollEasing.Evaluate(time / _autoScrollDuration);
            Scroll(scroll.Way * (share - reached));
            reached = share;
            yield return null;
        }

        autoScroll = null;
        if (scroll.Parameters.unlockOnEnd) Unlock();
        scroll.OnComplete?.Invoke();
    }
}
