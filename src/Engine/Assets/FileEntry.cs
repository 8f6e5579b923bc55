namespace Tessaro.Engine;

/// <summary>A file of a bundle and the hash by which damage shows.</summary>
[Authored]
public sealed class FileEntry
{
    public string name = null!;

    public string hash = null!;
}
