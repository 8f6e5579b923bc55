using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Finds children of the content and brings them into view.</summary>
public sealed partial class CustomScroller
{
    private const float ShortestAutoScroll = 0.01f;

    /// <summary>The range that targets are aligned to.</summary>
    private Extent Reference => autoScrollUsesFullScrollArea ? Area : Measure().Limits;

    /// <summary>Brings a child of the content into view.</summary>
    /// <param name="onComplete">Called on arrival, or at once if there is nothing to do. Never called after a cancel.</param>
    /// <param name="ignoreDuration">Jumps to the target in one step.</param>
    /// <param name="onSkip">Called instead if the scroller is locked, being dragged or already auto-scrolling.</param>
    public void AutoScrollTo(
        Transform contentChildTransform,
        AutoScrollParameters parameters,
        Action? onComplete = null,
        bool ignoreDuration = false,
        Action? onSkip = null
    )
    {
        if (isLocked || isBeingDragged || (isAutoScrolling && !autoScroll!.IsSnap))
        {
            onSkip?.Invoke();
            return;
        }

        CancelManualDrag();
        CancelAutoScroll();
        Scroll(Measure().WayBack); // a list that has just become shorter would be pulled back, and miss the target by as much
        if (parameters.lockOnStart)
            Lock();
        if (FindWay(contentChildTransform, parameters.alignment) is { } way)
        {
            autoScroll = new AutoScroll(way, parameters, ignoreDuration, onComplete);
            return;
        }

        if (parameters.unlockOnEnd)
            Unlock();
        onComplete?.Invoke();
    }

    public void CancelAutoScroll()
    {
        if (autoScroll is not { } cancelled)
            return;

        autoScroll = null;
        cancelled.Routine?.Stop();
        if (cancelled.Parameters.unlockOnEnd)
            Unlock();
    }

    /// <summary>Scrolls to the start or the end of the content.</summary>
    public void SnapToTarget(SnapTarget snapTarget)
    {
        var place = Measure();
        if (snapTarget is SnapTarget.Top)
            Scroll(place.Shorten(place.Limits.Max - place.Content.Max));
        if (snapTarget is SnapTarget.Bottom)
            Scroll(place.Shorten(place.Limits.Min - place.Content.Min));
    }

    /// <summary>Moves the content's pivot to this position, relative to its parent's pivot.</summary>
    public void ScrollToPosition(float x, float y)
    {
        if (contentContainer is not { } content)
            return;

        content.transform.LocalPosition = new Vector3(x, y, 0);
        onMoved?.Invoke();
    }

    public RelativePosition GetContentPointRelativePosition(Vector3 contentPoint, Transform contentTransform)
    {
        var point = Along(Transform.ToLocal(contentTransform.ToWorld(contentPoint)));
        var reference = Reference;
        if (point > reference.Max)
            return IsVertical ? RelativePosition.Top : RelativePosition.Right;
        if (point < reference.Min)
            return IsVertical ? RelativePosition.Bottom : RelativePosition.Left;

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

    /// <summary>The distance to scroll. Null if the target only has to be visible and already is.</summary>
    private float? FindWay(Transform child, AutoScrollAlignment alignment)
    {
        var place = Measure();
        GetTargetLimits(child, out var minDelta, out var maxDelta);
        return alignment switch
        {
            AutoScrollAlignment.TargetVisible => GetContentChildRelativePosition(child) switch
            {
                RelativePosition.Top or RelativePosition.Right => place.Shorten(maxDelta),
                RelativePosition.Bottom or RelativePosition.Left => place.Shorten(minDelta),
                _ => null,
            },
            AutoScrollAlignment.TargetCentered => place.Shorten((minDelta + maxDelta) / 2),
            AutoScrollAlignment.TargetAlongMinimum => place.Shorten(minDelta),
            AutoScrollAlignment.TargetAlongMaximum => place.Shorten(maxDelta),
            _ => throw new NotImplementedException(
                $"CustomScroller does not know how to handle AutoScrollAlignment: {alignment}"
            ),
        };
    }

    private void StartPendingAutoScroll()
    {
        if (autoScroll is { Routine: null } pending)
            pending.Routine = Run(Go(pending));
    }

    private IEnumerator Go(AutoScroll scroll)
    {
        var duration = scroll.Parameters.Seconds ?? autoScrollDuration;
        var reached = autoScrollEasing.Evaluate(0);
        var time = scroll.IsSnap ? duration : 0;
        while (time <= duration && Math.Abs(scroll.Way) > ShortestAutoScroll)
        {
            time += enabledWhenTimeIsPaused ? Clock.UnscaledDelta : Clock.Delta;
            var share = autoScrollEasing.Evaluate(time / duration);
            Scroll(scroll.Way * (share - reached));
            reached = share;
            yield return null;
        }

        autoScroll = null;
        if (scroll.Parameters.unlockOnEnd)
            Unlock();
        scroll.OnComplete?.Invoke();
    }
}
