using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The axes on which a layout group centres its content.</summary>
public enum ContentCentering
{
    None = 0,
    CenterOnMainAxis = 1,
    CenterOnSecondaryAxis = 2,
    CenterAll = 3,
}

public enum ContentOrder
{
    LeftToRight = 0,
    RightToLeft = 1,
    TopToBottom = 2,
    BottomToTop = 3,
}

/// <summary>How large a layout group shows its children.</summary>
public enum ContentScaling
{
    NoScaling = 0,
    Manual = 1,
    FillHeight = 2,
    FillWidth = 3,
}

public enum ContentWrapping
{
    None = 0,
    Wrap = 1,
}

/// <summary>
/// Arranges the children that have a <see cref="LayoutElement"/> in rows or columns, and hides the ones that its
/// <see cref="CustomScroller"/> has moved out of sight.
/// </summary>
public sealed class AdvancedLayoutGroup : Component, IScrollContent
{
    [Authored]
    private ContentOrder mainOrder = ContentOrder.LeftToRight;

    [Authored]
    private ContentOrder secondaryOrder = ContentOrder.TopToBottom;

    [Authored]
    private float _mainSpacing;

    [Authored]
    private float _secondarySpacing;

    [Authored]
    private ContentWrapping wrappingMode;

    [Authored]
    private int wrapAfterNumElements;

    [Authored]
    private ContentCentering centeringMode;

    [Authored]
    private bool centerLastRowOrColumn;

    [Authored]
    private bool processInactiveChildren;

    [Authored]
    private bool overrideChildAnchorAndPivot = true;

    [Authored]
    private ContentScaling scalingMode;

    [Authored]
    private Vector2 manualScale = Vector2.One;

    [Authored]
    private bool maintainChildAspectRatio = true;

    private readonly List<Child> children = [];
    private readonly List<Child> affectedChildren = [];
    private readonly List<Child> lastRowOrColumn = [];
    private bool childrenChanged = true;
    private bool isLocked;

    // The state of the current layout pass. LayoutFlow explains the coordinates.
    private LayoutFlow flow;
    private Vector2 container;
    private Vector2 next;
    private Vector2 used;
    private Vector2 row;

    /// <summary>Raised after the children have been laid out.</summary>
    public event Action? onChildrenChanged;

    public float mainSpacing
    {
        get => _mainSpacing;
        set => _mainSpacing = value;
    }

    public float secondarySpacing
    {
        get => _secondarySpacing;
        set => _secondarySpacing = value;
    }

    /// <summary>The area that the children cover, measured from the container's lower left corner.</summary>
    public Rect contentRect { get; private set; }

    public Transform transform => Transform;

    public Rect scrollableRect => contentRect.Offset(Transform.Rect.Position);

    /// <summary>Lays out the children now, even while the group is locked.</summary>
    public void ForceUpdateContents()
    {
        var wasLocked = isLocked;
        isLocked = false;
        UpdateContents();
        isLocked = wasLocked;
    }

    /// <summary>Lays out the children, unless the group is locked.</summary>
    public void UpdateContents()
    {
        if (isLocked)
            return;

        if (childrenChanged)
            FindChildren();
        flow = LayoutFlow.Of(mainOrder, secondaryOrder);
        container = flow.Swap(Transform.Size);
        next = used = row = Vector2.Zero;
        affectedChildren.Clear();
        lastRowOrColumn.Clear();

        for (var i = 0; i < children.Count; i++)
        {
            if (IsLaidOut(children[i]))
                Place(children[i], mayWrap: i > 0 && wrappingMode is ContentWrapping.Wrap);
        }

        if (centerLastRowOrColumn)
            Move(lastRowOrColumn, new Vector2(Math.Max(0, used.X - row.X) / 2, 0));
        CenterEntireLayout();
    }

    public void Lock() => isLocked = true;

    public void Unlock(bool updateContents)
    {
        isLocked = false;
        if (updateContents)
            UpdateContents();
    }

    public void UpdateVisibility(Rect scrollArea)
    {
        for (var i = 0; i < affectedChildren.Count; i++) // a child may ask for a new layout when it is shown
        {
            var child = affectedChildren[i];
            if (child.Hideable is not { } hideable)
                continue;

            var isOutside = !PlaceOf(child.Transform).Overlaps(scrollArea);
            if (isOutside == hideable.isHidden)
                continue;

            if (isOutside)
                hideable.Hide();
            else
                hideable.Show();
        }
    }

    protected override void OnCreated() => ForceUpdateContents();

    protected override void OnRectChanged() => UpdateContents();

    protected override void OnChildrenChanged()
    {
        childrenChanged = true;
        UpdateContents();
        onChildrenChanged?.Invoke();
    }

    private static Vector2 SizeOf(LayoutElement element) =>
        Vector2.Max(Vector2.Zero, Vector2.Max(element.Minimum, element.Preferred));

    /// <summary>The child's rectangle in the container's local space.</summary>
    private static Rect PlaceOf(Transform child)
    {
        var scale = new Vector2(child.LocalScale.X, child.LocalScale.Y);
        var position = new Vector2(child.LocalPosition.X, child.LocalPosition.Y);
        return new Rect(position + child.Rect.Position * scale, child.Size * scale);
    }

    private void FindChildren()
    {
        children.Clear();
        foreach (var child in Object.Children)
        {
            children.Add(
                new Child(child.Transform, child.Get<LayoutElement>(), child.Get<LayoutSeparator>(), child.Get<IHideable>())
            );
        }

        childrenChanged = false;
    }

    private bool IsLaidOut(Child child) =>
        child.Element is { Ignored: false } && (processInactiveChildren || child.Transform.Object.IsActiveSelf);

    private void Place(Child child, bool mayWrap)
    {
        var elementSize = SizeOf(child.Element!);
        var scaling = GetDesiredScaling(elementSize);
        var size = flow.Swap(elementSize * scaling);
        if (mayWrap)
        {
            if (child.Separator is { wrapBeforeThisElement: true } before)
                Wrap(before.spacingBeforeElement);
            else if (ShouldElementWrap(size))
                Wrap(0);
        }

        if (overrideChildAnchorAndPivot)
            HoldAt(child.Transform, flow.Corner);
        child.Transform.Offset = flow.ToOffset(next);
        child.Transform.LocalScale = new Vector3(scaling, 1);
        affectedChildren.Add(child);
        lastRowOrColumn.Add(child);

        next.X += size.X;
        used = Vector2.Max(used, next + new Vector2(0, size.Y));
        row = Vector2.Max(row, new Vector2(next.X, size.Y));
        next.X += _mainSpacing;
        if (wrappingMode is ContentWrapping.Wrap && child.Separator is { wrapAfterThisElement: true } after)
            Wrap(after.spacingAfterElement);
    }

    private static void HoldAt(Transform child, Vector2 corner)
    {
        var size = child.Size;
        child.Pivot = child.AnchorMin = child.AnchorMax = corner;
        child.Size = size; // its size may have been relative to the container
    }

    private Vector2 GetDesiredScaling(Vector2 size)
    {
        var fill = Transform.Size / size;
        return scalingMode switch
        {
            ContentScaling.NoScaling => Vector2.One,
            ContentScaling.Manual => manualScale,
            ContentScaling.FillHeight => new Vector2(maintainChildAspectRatio ? fill.Y : 1, fill.Y),
            ContentScaling.FillWidth => new Vector2(fill.X, maintainChildAspectRatio ? fill.X : 1),
            _ => throw new NotImplementedException($"There is no ContentScaling {scalingMode}."),
        };
    }

    /// <summary>A child that would end exactly at the edge wraps, too.</summary>
    private bool ShouldElementWrap(Vector2 size) =>
        (wrapAfterNumElements >= 1 && lastRowOrColumn.Count == wrapAfterNumElements) || next.X + size.X >= container.X;

    private void Wrap(float extraSpacing)
    {
        next = new Vector2(0, next.Y + row.Y + extraSpacing + _secondarySpacing);
        row = Vector2.Zero;
        lastRowOrColumn.Clear();
    }

    private void CenterEntireLayout()
    {
        var half = (container - used) / 2;
        var shift = centeringMode switch
        {
            ContentCentering.None => Vector2.Zero,
            ContentCentering.CenterOnMainAxis => half with { Y = 0 },
            ContentCentering.CenterOnSecondaryAxis => half with { X = 0 },
            ContentCentering.CenterAll => half,
            _ => throw new NotImplementedException($"There is no ContentCentering {centeringMode}."),
        };

        Move(affectedChildren, shift);
        contentRect = new Rect(flow.Corner * flow.Swap(container - used) + flow.ToOffset(shift), flow.Swap(used));
    }

    private void Move(List<Child> children, Vector2 distance)
    {
        var offset = flow.ToOffset(distance);
        foreach (var child in children)
            child.Transform.Offset += offset;
    }

    private readonly record struct Child(
        Transform Transform,
        LayoutElement? Element,
        LayoutSeparator? Separator,
        IHideable? Hideable
    );
}
