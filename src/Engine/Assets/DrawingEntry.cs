using System.Numerics;

namespace Tessaro.Engine;

/// <summary>A picture in the atlases of its bundle: whole, in parts, or both.</summary>
[Authored]
public sealed class DrawingEntry
{
    /// <summary>Of the whole picture, in layout units.</summary>
    public Vector2 size;

    /// <summary>Left, top, right, bottom.</summary>
    public List<float> insets = [];

    /// <summary>In the drawing's own order; the whole picture has no name.</summary>
    public List<PartEntry> part = [];
}
