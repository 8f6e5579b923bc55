using System.Numerics;

namespace Tessaro.Engine;

/// <summary>
/// Something drawn. What covers what is decided by <see cref="Layer"/>, then <see cref="Order"/>, then the place in
/// the tree; clicks go to the topmost graphic that takes them.
/// </summary>
public abstract class Graphic : Component, IInDrawOrder, ISorted
{
    [Authored]
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>The opacity alone.</summary>
    public float Alpha
    {
        get => Colour.A;
        set => Colour = Colour.WithAlpha(value);
    }

    /// <summary>The sorting layer, see <see cref="SortingLayers"/>.</summary>
    [Authored, Layer]
    public int Layer
    {
        get;
        set => ChangeDrawOrder(ref field, value);
    }

    [Authored]
    public int Order
    {
        get;
        set => ChangeDrawOrder(ref field, value);
    }

    /// <summary>0 is in full colour, 1 without any.</summary>
    [Authored]
    public float Grey { get; set; }

    /// <summary>Cuts off what is to the left of this x of the world.</summary>
    public float FillLimitMin { get; set; } = float.NegativeInfinity;

    /// <summary>Cuts off what is to the right of this x of the world.</summary>
    public float FillLimitMax { get; set; } = float.PositiveInfinity;

    [Authored("mask")]
    public MaskUse MaskUse { get; set; }

    /// <summary>Neither drawn nor clicked, though the component runs.</summary>
    public bool IsCulled { get; set; }

    /// <summary>Whether clicks stop here. They go to the nearest handler on the object or above it.</summary>
    [Authored]
    public bool TakesTaps { get; set; }

    /// <summary>The upright rectangle around what is drawn, in the world.</summary>
    public virtual Rect Bounds => Transform.WorldBounds;

    internal Crop? Crop { get; set; }

    internal Tint? Tint { get; set; }

    /// <summary>The colour with that of the objects around it.</summary>
    internal Colour ShownColour => Tint is { } tint ? Colour * tint.Whole : Colour;

    internal bool HasFillLimit => FillLimitMin > float.NegativeInfinity || FillLimitMax < float.PositiveInfinity;

    /// <summary>The last frame failed to draw it: it is logged once, not sixty times a second.</summary>
    internal bool HasFailed { get; set; }

    /// <summary>Whether a click at this point of the world hits. A refused one goes to what lies beneath.</summary>
    public virtual bool IsHit(Vector2 point) => Transform.Contains(point);

    /// <summary>Draws in own units, see <see cref="Transform.Rect"/>.</summary>
    protected internal abstract void OnDraw(Painter painter);
}

/// <summary>Marks the components whose coming and going changes what is drawn where.</summary>
internal interface IInDrawOrder;

/// <summary>Takes clicks on the object's rectangle and draws nothing.</summary>
public class TapArea : Graphic
{
    public TapArea() => TakesTaps = true;

    protected internal sealed override void OnDraw(Painter painter) { }
}
