namespace Tessaro.Engine;

/// <summary>
/// The shape of a picture, laid over the object's rectangle: graphics choose with <see cref="Graphic.MaskUse"/>
/// to be seen only inside of it or only outside.
/// </summary>
public sealed class Mask : Component, IInDrawOrder
{
    /// <summary>Null masks the whole rectangle.</summary>
    [Authored("art")]
    public Picture? Picture { get; set; }

    /// <summary>Makes this shape a hole in every graphic with <see cref="MaskUse.Outside"/>, anywhere on the stage.</summary>
    [Authored]
    public bool CutsHoles { get; set; }

    /// <summary>The upright rectangle around it, in the world.</summary>
    public Rect Bounds => Transform.WorldBounds;

    /// <summary>The part of the own rectangle where the picture has pixels.</summary>
    internal Rect Area
    {
        get
        {
            var whole = Transform.Rect;
            if (Picture is not { } picture)
                return whole;

            var scale = whole.Size / picture.Size;
            return new Rect(whole.Position + picture.Area.Position * scale, picture.Area.Size * scale);
        }
    }
}

/// <summary>What a <see cref="Mask"/> does to a graphic.</summary>
public enum MaskUse
{
    None,

    /// <summary>Drawn only inside the nearest masks of the tree.</summary>
    Inside,

    /// <summary>Every mask on the stage that <see cref="Mask.CutsHoles">cuts holes</see> is a hole in the graphic.</summary>
    Outside,
}
