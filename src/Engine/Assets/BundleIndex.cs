using System.Numerics;

namespace Tessaro.Engine;

/// <summary>What a bundle contains. It is the archive's first file, <see cref="FileName"/>.</summary>
[Authored]
public sealed class BundleIndex
{
    public const string FileName = "index.xml";

    /// <summary>Of pictures in atlases, for one layout unit.</summary>
    public const float PixelsPerUnit = 2;

    public List<FileEntry> file = [];

    public List<TextureEntry> texture = [];

    public List<AssetEntry> asset = [];
}

/// <summary>A file of a bundle and the hash by which damage shows.</summary>
[Authored]
public sealed class FileEntry
{
    public string name = null!;

    public string hash = null!;
}

[Authored]
public sealed class TextureEntry
{
    public string file = null!;

    /// <summary>The same at half the width and height.</summary>
    public string half = null!;

    public int width;

    public int height;
}

/// <summary>One asset of a bundle.</summary>
[Authored]
public sealed class AssetEntry
{
    /// <summary>"Assets/AssetBundles/_Global/Prefabs/Cards/Card.prefab".</summary>
    public string name = null!;

    public AssetKind kind;

    /// <summary>The file in the bundle that holds it.</summary>
    public string file = null!;

    /// <summary>For pictures.</summary>
    public DrawingEntry? drawing;

    public override string ToString() => name;
}

public enum AssetKind
{
    Picture,
    Template,
    Record,

    /// <summary>Styles and colours for all files.</summary>
    Looks,

    /// <summary>The sorting layers.</summary>
    Layers,

    Sound,

    /// <summary>Read as bytes.</summary>
    Other,
}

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
