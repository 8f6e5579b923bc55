using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Moves its content along one axis: by drags and the mouse wheel, after which it runs out slowly, and by itself to one of
/// the content's children. Past its end the content stretches like rubber and springs back.
/// </summary>
public sealed partial class CustomScroller : TapArea, IDragHandler, IWheelHandler, IFixedUpdateable, ILateUpdateable
{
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
        var way = Measure().Shorten(_scrollVelocity * WayOfInertia + WheelStep * (IsVertical ? -steps.Y : steps.Y - steps.X));
        if (WayOfInertia > 0) _scrollVelocity = way / WayOfInertia;
        else Scroll(way);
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
}
