/*
 * Fits an object to a rectangle that the subclass supplies. The first OnEnabled picks the graphic
 * to measure, calls Refresh and subscribes it to window resizes; only OnDestroyed ends that, so
 * CanRefresh has to turn away calls that come while the object is disabled. Refresh snaps, then
 * stretches, then applies the extra scaling. Snap and Stretch both write the position, so on a
 * stretched axis the centring done by Stretch has the last word.
 */
using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The edge or corner of its target that an object snaps to.</summary>
public enum SnapBehaviour
{
    None = 0,
    LeftEdge = 1,
    RightEdge = 2,
    TopEdge = 3,
    BottomEdge = 4,
    TopLeftCorner = 5,
    TopRightCorner = 6,
    BottomLeftCorner = 7,
    BottomRightCorner = 8,
}

/// <summary>The directions in which an object is stretched to the size of its target.</summary>
public enum StretchBehaviour
{
    None = 0,
    StretchHorizontal = 1,
    StretchVertical = 2,
    StretchBoth = 3,
}

/// <summary>
/// Snaps its content to an edge or corner of an area and stretches it, and repeats that when the window changes.
/// </summary>
public abstract class AdaptiveTransformBase : Component
{
    [Authored]
    private SnapBehaviour snapBehaviour;

    /// <summary>
    /// Has an effect only if a graphic was found; otherwise the object's position itself goes to
    /// the edge.
    /// </summary>
    [Authored]
    private bool snapUsingObjectEdges;

    [Authored]
    private StretchBehaviour stretchBehaviour;

    /// <summary>
    /// Counts only when a single direction is stretched; StretchBoth sets each axis on its own.
    /// </summary>
    [Authored]
    private bool maintainAspectRatio;

    [Authored]
    private Margins _margins;

    [Authored]
    private ToggleableVector3 _postStretchScaling = new(ToggleableSettingBehaviour.Multiplicative, Vector3.One);

    /// <summary>
    /// The scale as Stretch left it, before the extra scaling; null until that scaling has been
    /// applied once.
    /// </summary>
    private Vector3? stretched;
    private bool isListening;

    public Margins margins
    {
        get => _margins;
        set => _margins = value;
    }

    public ToggleableVector3 postStretchScaling => _postStretchScaling;

    /// <summary>The graphic that is measured and stretched.</summary>
    protected Graphic? TargetRenderer { get; private set; }

    public virtual void Refresh()
    {
        // Has to come before GetTargetBounds, which may rely on what was checked here.
        if (!CanRefresh())
            return;

        var bounds = GetTargetBounds();
        if (snapBehaviour is not SnapBehaviour.None)
            Snap(bounds);
        if (stretchBehaviour is StretchBehaviour.None)
            return;

        // This matters for an axis that isn't stretched: if the extra scaling doubles it, its
        // scale would go 2, 4, 8 from one refresh to the next.
        if (stretched is { } before)
            Transform.LocalScale = before; // otherwise every resize would scale it again
        Stretch(bounds);
        if (!_postStretchScaling.enabled)
            return;

        stretched = Transform.LocalScale;
        Transform.LocalScale = _postStretchScaling.Evaluate(Transform.LocalScale);
    }

    protected abstract bool CanRefresh();

    /// <summary>The area to fit into, in world coordinates.</summary>
    protected abstract Rect GetTargetBounds();

    /// <summary>
    /// Sets the Z scale to 1, whatever it was before.
    /// </summary>
    protected virtual void ApplyScaling(Vector2 newScale) => Transform.LocalScale = new Vector3(newScale, 1);

    protected override void OnEnabled()
    {
        // The flag stays set when the object is disabled, so enabling it again doesn't subscribe
        // Refresh a second time.
        if (isListening)
            return;

        isListening = true;
        // Has to be set before Refresh, which measures this graphic.
        TargetRenderer = Object.GetBelow<Graphic>(includeInactive: true).FirstOrDefault();
        Refresh();
        ScreenChangeListener.onWindowResize += Refresh;
    }

    protected override void OnDestroyed()
    {
        if (isListening)
            ScreenChangeListener.onWindowResize -= Refresh;
    }

    /// <summary>-1 is left or below, 1 is right or above.</summary>
    private static Vector2 SideOf(SnapBehaviour behaviour) =>
        behaviour switch
        {
            SnapBehaviour.LeftEdge => new Vector2(-1, 0),
            SnapBehaviour.RightEdge => new Vector2(1, 0),
            SnapBehaviour.TopEdge => new Vector2(0, 1),
            SnapBehaviour.BottomEdge => new Vector2(0, -1),
            SnapBehaviour.TopLeftCorner => new Vector2(-1, 1),
            SnapBehaviour.TopRightCorner => new Vector2(1, 1),
            SnapBehaviour.BottomLeftCorner => new Vector2(-1, -1),
            SnapBehaviour.BottomRightCorner => new Vector2(1, -1),
            _ => throw new NotImplementedException(
                $"AdaptiveTransformBase does not know how to handle SnapBehaviour: {behaviour}"
            ),
        };

    private void Snap(Rect bounds)
    {
        var side = SideOf(snapBehaviour);
        // Half the graphic's size brings its edge, not its centre, to the target's edge, provided
        // the graphic is centred on the object's position.
        var inward = snapUsingObjectEdges && TargetRenderer is not null ? TargetRenderer.Bounds.Size / 2 : Vector2.Zero;
        var position = Transform.Position;
        // An axis whose side is 0 keeps its position. With a left bound of -5, a left margin of 1
        // and a graphic 2 wide, X becomes -5 + 1 + 1 = -3.
        if (side.X < 0)
            position.X = bounds.Left + _margins.left + inward.X;
        if (side.X > 0)
            position.X = bounds.Right - _margins.right - inward.X;
        if (side.Y < 0)
            position.Y = bounds.Bottom + _margins.bottom + inward.Y;
        if (side.Y > 0)
            position.Y = bounds.Top - _margins.top - inward.Y;
        Transform.Position = position;
    }

    private void Stretch(Rect bounds)
    {
        var (isWide, isHigh) = stretchBehaviour switch
        {
            StretchBehaviour.StretchHorizontal => (true, false),
            StretchBehaviour.StretchVertical => (false, true),
            StretchBehaviour.StretchBoth => (true, true),
            _ => throw new NotImplementedException(
                $"AdaptiveTransformBase does not know how to handle StretchBehaviour: {stretchBehaviour}"
            ),
        };
        if (TargetRenderer is null)
        {
            Log.Warning("AdaptiveTransformBase requires a Renderer-derived component with its current settings.", this);
            return;
        }

        var scale = new Vector2(Transform.LocalScale.X, Transform.LocalScale.Y);
        var size = TargetRenderer.Bounds.Size;
        // Only the stretched axes are checked. The other one may divide by 0 below, but its result
        // is replaced before use.
        if ((isWide && !CanStretch(scale.X, size.X, 'x')) || (isHigh && !CanStretch(scale.Y, size.Y, 'y')))
            return;

        var position = Transform.Position;
        var room = bounds.Size - new Vector2(_margins.left + _margins.right, _margins.bottom + _margins.top);
        // The measured size already contains the present scale, so this corrects that scale: at
        // scale 2 and a width of 4, a room of 10 gives 2 * 10 / 4 = 5.
        var wanted = scale * room / size;
        // Unequal margins shift the centre by half their difference: 3 on the left and 1 on the
        // right move it 1 to the right.
        if (isWide)
            position.X = bounds.Centre.X + (_margins.left - _margins.right) / 2;
        if (isHigh)
            position.Y = bounds.Centre.Y + (_margins.bottom - _margins.top) / 2;
        // Keeping the ratio means equal scale on both axes, so an earlier difference between X and
        // Y is lost.
        if (!isWide)
            wanted.X = maintainAspectRatio ? wanted.Y : scale.X;
        if (!isHigh)
            wanted.Y = maintainAspectRatio ? wanted.X : scale.Y;
        Transform.Position = position;
        ApplyScaling(wanted);
    }

    private bool CanStretch(float scale, float size, char axis)
    {
        if (scale != 0 && size != 0)
            return true;

        // When both are 0, the message names only the scale.
        var zero = scale == 0 ? "localScale" : "Renderer.bounds.size";
        Log.Warning(
            $"{Object.Name} has a {zero}.{axis} of 0. AdaptiveTransformBase may not function correctly with its current settings.",
            this
        );
        return false;
    }
}

/// <summary>The space to keep free on each side, in world units.</summary>
[Authored]
public struct Margins
{
    public float left;
    public float right;
    public float top;
    public float bottom;
}
