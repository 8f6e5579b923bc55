using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>A file below the asset folder, or a picture made of others, and what the game calls it.</summary>
public sealed class SourceAsset
{
    private static readonly string[] PictureEndings = [".svg", ".png"];

    /// <param name="inner">The path inside the asset folder.</param>
    /// <param name="path">Where the file lies.</param>
    public SourceAsset(string inner, string path)
    {
        FullPath = path;
        Name = AssetPath.Root + inner;
        Bundles = BundleNames.AllOf(inner);
        Ending = Path.GetExtension(inner).ToLowerInvariant();
    }

    public string FullPath { get; }

    public string Name { get; }

    public IReadOnlyList<string> Bundles { get; }

    public bool IsAuthored => Ending is ".xml";

    public bool IsPicture => PictureEndings.Contains(Ending);

    public AssetKind Kind =>
        IsPicture ? AssetKind.Picture
        : Ending is ".ogg" or ".wav" ? AssetKind.Sound
        : AssetKind.Other;

    /// <summary>The name with the ending that the code asks for.</summary>
    public string AssetName => IsPicture ? Path.ChangeExtension(Name, ".png") : Name;

    private string Ending { get; }

    public override string ToString() => Name;
}
