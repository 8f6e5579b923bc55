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

    public int texture;

    /// <summary>Left, top, width and height in the texture, in pixels. Nothing for a group that draws nothing itself.</summary>
    public List<int> region = [];

    /// <summary>The upper left corner of the region on the whole picture, in layout units.</summary>
    public Vector2 at;
}
