namespace Tessaro.Engine;

[Authored]
public sealed class TextureEntry
{
    public string file = null!;

    /// <summary>The same at half the width and height.</summary>
    public string half = null!;

    public int width;

    public int height;
}
