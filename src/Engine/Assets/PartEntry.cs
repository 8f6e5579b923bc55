using System.Numerics;

namespace Tessaro.Engine;

/// <summary>A piece of a picture and where it stands in an atlas.</summary>
[Authored]
public sealed class PartEntry
{
    /// <summary>The id of its group in the drawing. A group that others interrupt has several pieces.</summary>
    public string name = "";

    /// <summary>The group around it.</summary>
    public string inside = "";

    /// <summary>The joint, in layout units from the picture's upper left corner.</summary>
    public Vector2? pivot;

    /// <summary>The drawing doesn't show it at first.</summary>
    public bool hidden;

    /// <summary>The number of its atlas.</summary>
    public int texture;

    /// <summary>Left, top, width and height in the atlas, in pixels. Nothing for a group that draws nothing itself.</summary>
    public List<int> region = [];

    /// <summary>The upper left corner of the region on the whole picture, in layout units.</summary>
    public Vector2 at;

    internal bool IsDrawn => region.Count == 4;

    internal PixelArea Region => new(region[0], region[1], region[2], region[3]);

    /// <summary>In layout units.</summary>
    internal Vector2 Size => new Vector2(region[2], region[3]) / BundleIndex.PixelsPerUnit;
}
