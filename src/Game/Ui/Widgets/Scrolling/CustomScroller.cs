using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Scrolls its content along one axis: by dragging or the mouse wheel, with inertia, or automatically to one of
/// the content's children. Past its end the content stretches like rubber and springs back.
/// </summary>
public sealed partial class CustomScroller : TapArea, IDragHandler, IWheelHandler, IFixedUpdateable, ILateUpdateable
{
    /// <summary>How far one notch of the mouse wheel moves the content.</summary>
    private const float WheelStep = 160;

    /// <summary>The end of a list may have some empty room.</summary>
    private const float LeastHidden = 16;

    /// <summary>The frame length, in seconds, that <see cref="inertiaStrength"/> is tuned for.</summary>
    private const float UsualFrame = 1 / 60f;

    [Authored]
    private IScrollContent? contentContainer;

    [Authored]
    private ScrollAxis scrollAxis = ScrollAxis.X;

    [Authored]
    private float scrollMultiplier = 1;

    [Authored]
    private SmallContentHandling whenContentFitsWithinScrollArea;

    [Authored]
    private float autoScrollDuration = 1;

    [Authored]
    private Curve autoScrollEasing = Curve.Parse("0: 0, 1: 1");

    [Authored]
    private bool autoScrollUsesFullScrollArea;

    [Authored]
    private float inertiaStrength = 10;

    [Authored]
    private float inertiaBeginThreshold = 0.25f;

    [Authored]
    private float inertiaEndThreshold = 0.05f;

    [Authored]
    private float inertiaFalloff = 0.95f;

    [Authored]
    private int inertiaAverageOverFrames = 3;

    [Authored]
    private bool enabledWhenTimeIsPaused = true;

    [Authored]
    private bool _canFlex = true;

    [Authored]
    private float flexMaxDistance = 1000;

    [Authored]
    private float flexInertiaFalloff = 0.85f;

    [Authored]
    private float flexSnapBackAcceleration = 10;

    [Authored]
    private float flexEventThreshold = 100;

    [Authored]
    private Curve flexCurve = Curve.Parse("0: 1, 1: .5 linear");

    [Authored]
    private Transform? visibilityArea;

    private readonly DragSteps dragSteps = new();
    private IGlobalUpdateManager? globalUpdateManager;
    private float scrollVelocity;

    /// <summary>How far the content still has to go for the last turns of the wheel.</summary>
    private float wheelWay;
    private float dragEnd;

    private bool flexEventTriggered;
    private bool flexHardLimitReached;
    private float lastAppliedFlexScaling;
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

    /// <summary>Raised when content that can't stretch was pushed back to its end.</summary>
    public event Action? onEnforcedHardLimit;

    /// <summary>Raised when the player lets go after stretching far. True means the upper or right end.</summary>
    public event Action<bool>? onFlexThresholdTriggered;

    /// <summary>Raised at the limit of stretching. True means that the content is held back upwards or to the right.</summary>
    public event Action<bool>? onFlexHardLimitReached;

    public event Action? onFlexHardLimitLeft;

    public bool isScrolling => isBeingDragged || isAutoScrolling || HasInertia();

    public bool isAutoScrolling => autoScroll?.Routine is not null;

    public bool isBeingDragged { get; private set; }

    public bool isLocked { get; private set; }

    public bool canFlex => _canFlex;

    /// <summary>Part of the content is hidden below the lower edge.</summary>
    public bool HasMoreBelow => IsShown && Measure().Content.Min < Area.Min - LeastHidden;

    private bool IsShown => Object.IsActive && contentContainer is { } content && content.transform.Object.IsActive;

    private bool IsLeftAlone => IsShown && !isAutoScrolling && !isBeingDragged;

    private Extent Area => ExtentOf(Transform.Rect, Transform);

    private bool IsVertical =>
        scrollAxis switch
        {
            ScrollAxis.X => false,
            ScrollAxis.Y => true,
            _ => throw new NotImplementedException($"CustomScroller does not know how to handle ScrollAxis: {scrollAxis}"),
        };

    public void Init(IGlobalUpdateManager globalUpdateManager)
    {
        this.globalUpdateManager = globalUpdateManager;
        globalUpdateManager.AddToFixedUpdate(this);
        globalUpdateManager.AddToLateUpdate(this);
    }

    public void Init(Component scrollContent, IGlobalUpdateManager globalUpdateManager)
    {
        contentContainer = (IScrollContent)scrollContent;
        Init(globalUpdateManager);
    }

    public bool HasInertia() => Math.Abs(scrollVelocity) > inertiaBeginThreshold || wheelWay != 0;

    /// <summary>Keeps the player from scrolling, and auto-scrolls from starting.</summary>
    public void Lock() => isLocked = true;

    public void Unlock() => isLocked = false;

    public void UnlockAndStopScrolling()
    {
        Unlock();
        CancelAutoScroll();
    }

    /// <summary>Whether the content may stretch past its ends.</summary>
    public void SetFlex(bool canFlex) => _canFlex = canFlex;

    /// <summary>For a list so short that it needs no scrolling.</summary>
    public void HoldStill()
    {
        SetFlex(false);
        Lock();
    }

    /// <summary>Stops the content where it is, even during a drag.</summary>
    public void CancelManualDrag()
    {
        isBeingDragged = false;
        dragSteps.Clear();
        scrollVelocity = wheelWay = 0;
    }

    /// <summary>Takes over a drag that began on a child, such as a button.</summary>
    public void TakeDrag(PointerEvent pointer)
    {
        pointer.DragTarget = this;
        OnBeginDrag(pointer);
    }

    public Vector2 Follow(Vector2 way) =>
        isLocked ? default
        : IsVertical ? way with { X = 0 }
        : way with { Y = 0 };

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (isLocked || (!enabledWhenTimeIsPaused && Clock.Scale == 0))
        {
            pointer.DragTarget = null;
            return;
        }

        CancelAutoScroll();
        CancelManualDrag();
        isBeingDragged = true;
        flexEventTriggered = flexHardLimitReached = false;
        dragEnd = PlaceOf(pointer);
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
        var step = scrollMultiplier * (place - dragEnd);
        dragEnd = place;
        Scroll(step);
        dragSteps.Add(step, inertiaAverageOverFrames, Clock.UnscaledNow);
        if (!flexHardLimitReached)
            return;

        flexHardLimitReached = false;
        onFlexHardLimitLeft?.Invoke();
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (!isBeingDragged)
            return;

        var speed = inertiaStrength * dragSteps.Average(Clock.UnscaledNow);
        if (Clock.UnscaledDelta is > 0 and < UsualFrame)
            speed *= UsualFrame / Clock.UnscaledDelta; // at a high frame rate, each drag step is shorter
        CancelManualDrag();
        scrollVelocity = speed;
    }

    public void OnWheel(PointerEvent pointer, Vector2 steps)
    {
        if (isLocked || isBeingDragged)
            return;

        CancelAutoScroll();
        onBeginDrag?.Invoke();
        scrollVelocity = 0;
        wheelWay = Measure().Shorten(wheelWay + WheelStep * (IsVertical ? -steps.Y : steps.Y - steps.X));
    }

    protected override void OnUpdate() => StartPendingAutoScroll();

    /// <summary>A scroller disabled during a drag gets no end-drag, so end the drag here.</summary>
    protected override void OnDisabled()
    {
        CancelManualDrag();
        CancelAutoScroll();
        base.OnDisabled();
    }

    protected override void OnDestroyed()
    {
        globalUpdateManager?.RemoveFromFixedUpdate(this);
        globalUpdateManager?.RemoveFromLateUpdate(this);
        base.OnDestroyed();
    }

    private static Rect Bring(Rect rect, Transform from, Transform to)
    {
        // The way through the world is inexact while a dialog is still tiny, and the least overhang would set the content moving.
        if (from.Object.Parent == to.Object && from.LocalScale == Vector3.One)
            return rect.Offset(new Vector2(from.LocalPosition.X, from.LocalPosition.Y));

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
        if (contentContainer is not { } container)
            return new ScrollPlace(area, area, IsSmall: false);

        var content = ExtentOf(container.scrollableRect, container.transform);
        var isSmall = content.Length < area.Length;
        return new ScrollPlace(content, isSmall ? PlaceSmall(content.Length, area) : area, isSmall);
    }

    private Extent PlaceSmall(float length, Extent area) =>
        whenContentFitsWithinScrollArea switch
        {
            SmallContentHandling.SlideAcrossScrollArea => area,
            SmallContentHandling.CenterInScrollArea => new Extent(area.Centre - length / 2, area.Centre + length / 2),
            SmallContentHandling.ClampToMaxOfScrollArea => area with { Min = area.Max - length },
            SmallContentHandling.ClampToMinOfScrollArea => area with { Max = area.Min + length },
            _ => throw new NotImplementedException(
                $"CustomScroller does not know how to handle SmallContentHandling: {whenContentFitsWithinScrollArea}"
            ),
        };

    private void Scroll(float way)
    {
        if (contentContainer is not { } content)
            return;

        content.transform.LocalPosition += IsVertical ? new Vector3(0, way, 0) : new Vector3(way, 0, 0);
        onMoved?.Invoke();
    }
}
