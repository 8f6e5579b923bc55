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
