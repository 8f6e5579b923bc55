using System.Numerics;

namespace Tessaro.Engine;

/// <summary>A picture in the atlases of its bundle: whole, by groups of its drawing, or cut up for a skeleton.</summary>
[Authored]
public sealed class DrawingEntry
{
    /// <summary>Of the whole picture, in layout units.</summary>
    public Vector2 size;

    /// <summary>Left, top, right, bottom.</summary>
    public List<float> insets = [];

    /// <summary>The whole picture, which has no name, and groups with all that is in them.</summary>
    public List<PartEntry> part = [];

    /// <summary>What the drawing consists of once each bone's part is taken out of those around it, lowest first.</summary>
    public List<PartEntry> piece = [];
}
