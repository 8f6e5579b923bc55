using System.Numerics;

namespace Tessaro.Engine;

/// <summary>
/// Where an object is, how it is turned and scaled, and its rectangle. Local values are in layout units of the
/// parent, x to the right and y up; the stage's canvas makes 100 of them one world unit.
/// </summary>
/// <remarks>
/// The rectangle hangs on the parent's: <see cref="AnchorMin"/> and <see cref="AnchorMax"/> are points of the parent
/// as shares from 0 to 1, <see cref="Offset"/> leads from there to the pivot, <see cref="SizeDelta"/> is added
/// to the distance between the anchors. With both anchors in one point it is simply the size.
/// </remarks>
public sealed class Transform(SceneObject owner)
{
    private static readonly Vector2 Middle = new(0.5f);

    private Vector2 anchorMin = Middle;
    private Vector2 anchorMax = Middle;
    private Vector2 pivot = Middle;
    private Vector2 offset;
    private Vector2 shift;
    private Vector2 sizeDelta;
    private float depth;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 world;
    private bool worldIsCurrent;

    public SceneObject Object => owner;

    public Transform? Parent => owner.Parent?.Transform;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => ChangeRect(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => ChangeRect(ref anchorMax, value);
    }

    /// <summary>The point of the own rectangle, as a share, that is placed, turned and scaled around.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => ChangeRect(ref pivot, value);
    }

    /// <summary>From the anchors' point of the parent to the pivot.</summary>
    public Vector2 Offset
    {
        get => offset;
        set => ChangePlace(ref offset, value);
    }

    /// <summary>Added to <see cref="Offset"/>, so that a clip can move what code places.</summary>
    public Vector2 Shift
    {
        get => shift;
        set => ChangePlace(ref shift, value);
    }

    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => ChangeRect(ref sizeDelta, value);
    }

    /// <summary>Width and height in own units.</summary>
    public Vector2 Size
    {
        get => AnchorSpan + sizeDelta;
        set => SizeDelta = value - AnchorSpan;
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => offset - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            Offset += change * (Vector2.One - pivot);
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => offset + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            Offset += change * pivot;
        }
    }

    /// <summary>The own rectangle, measured from the pivot.</summary>
    public Rect Rect
    {
        get
        {
            var size = Size;
            return new Rect(-size * pivot, size);
        }
    }

    /// <summary>The pivot's place, measured from the parent's pivot.</summary>
    public Vector3 LocalPosition
    {
        get => new(AnchorPoint + offset + shift, depth);
        set
        {
            depth = value.Z;
            offset = new Vector2(value.X, value.Y) - AnchorPoint - shift;
            Moved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            Moved();
        }
    }

    /// <summary>Turn in the picture's plane, in degrees, anticlockwise.</summary>
    public float Turn
    {
        get => 2 * MathF.Atan2(localRotation.Z, localRotation.W) * (180 / MathF.PI);
        set =>
            LocalRotation =
                value == 0 ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(Vector3.UnitZ, value * (MathF.PI / 180));
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set => ChangePlace(ref localScale, value);
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is { } parent ? parent.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } parent ? parent.Rotation * localRotation : localRotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    /// <summary>The scale in the world; exact as long as no scaled parent is turned.</summary>
    public Vector3 WorldScale
    {
        get => Parent is { } parent ? parent.WorldScale * localScale : localScale;
        set
        {
            var outer = Parent?.WorldScale ?? Vector3.One;
            LocalScale = new Vector3(Share(value.X, outer.X), Share(value.Y, outer.Y), Share(value.Z, outer.Z));
        }
    }

    /// <summary>From own units to the world.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (!worldIsCurrent)
            {
                world = Parent is { } parent ? Local * parent.World : Local;
                worldIsCurrent = true;
            }

            return world;
        }
    }

    /// <summary>The upright rectangle in the world around the own one.</summary>
    public Rect WorldBounds
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            GetWorldCorners(corners);
            var low = Vector3.Min(Vector3.Min(corners[0], corners[1]), Vector3.Min(corners[2], corners[3]));
            var high = Vector3.Max(Vector3.Max(corners[0], corners[1]), Vector3.Max(corners[2], corners[3]));
            return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    /// <summary>The way from own units to the world as seen from the front.</summary>
    internal Matrix3x2 Flat
    {
        get
        {
            var matrix = World;
            return new Matrix3x2(matrix.M11, matrix.M12, matrix.M21, matrix.M22, matrix.M41, matrix.M42);
        }
    }

    private Matrix4x4 Local
    {
        get
        {
            var local = Matrix4x4.CreateScale(localScale);
            if (!localRotation.IsIdentity)
                local *= Matrix4x4.CreateFromQuaternion(localRotation);
            local.Translation = LocalPosition;
            return local;
        }
    }

    private Vector2 AnchorSpan => Parent is { } parent ? (anchorMax - anchorMin) * parent.Size : Vector2.Zero;

    private Vector2 AnchorPoint
    {
        get
        {
            if (Parent is not { } parent)
                return Vector2.Zero;

            var share = anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot;
            return share == Vector2.Zero ? share : share * parent.Size;
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 ToLocal(Vector3 inWorld) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(inWorld, inverse) : Vector3.Zero;

    /// <summary>Whether the own rectangle covers this point of the world, as seen from the front.</summary>
    public bool Contains(Vector2 inWorld) =>
        Matrix3x2.Invert(Flat, out var inverse) && Rect.Contains(Vector2.Transform(inWorld, inverse));

    /// <summary>Bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        corners[0] = ToWorld(new Vector3(rect.Left, rect.Bottom, 0));
        corners[1] = ToWorld(new Vector3(rect.Left, rect.Top, 0));
        corners[2] = ToWorld(new Vector3(rect.Right, rect.Top, 0));
        corners[3] = ToWorld(new Vector3(rect.Right, rect.Bottom, 0));
    }

    /// <summary>Places a new object, without telling anything that its place has changed.</summary>
    internal void Place(in Layout layout)
    {
        (anchorMin, anchorMax, pivot) = (layout.AnchorMin, layout.AnchorMax, layout.Pivot);
        (offset, shift, sizeDelta) = (layout.Offset, layout.Shift, layout.SizeDelta);
        localScale = layout.Scale;
        Turn = layout.Turn;
    }

    /// <summary>Places an object anew that is shown already.</summary>
    internal void PlaceAgain(in Layout layout)
    {
        var before = Size;
        Place(layout);
        Moved();
        if (Size != before)
            owner.RectChanged();
    }

    /// <summary>There is another parent, or it has another size.</summary>
    internal void ParentChanged()
    {
        Moved();
        if (anchorMin != anchorMax)
            owner.RectChanged();
    }

    private static float Share(float part, float whole) => whole == 0 ? 0 : part / whole;

    private void ChangePlace<T>(ref T field, T value)
        where T : struct, IEquatable<T>
    {
        if (field.Equals(value))
            return;

        field = value;
        Moved();
    }

    private void ChangeRect(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;

        var before = Size;
        field = value;
        Moved();
        if (Size != before)
            owner.RectChanged();
    }

    private void Moved()
    {
        if (!worldIsCurrent)
            return; // everything below is marked already

        worldIsCurrent = false;
        var children = owner.Children; // foreach would allocate, here for each step of everything that moves
        for (var i = 0; i < children.Count; i++)
            children[i].Transform.Moved();
    }
}
