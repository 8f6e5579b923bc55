namespace Tessaro.Engine;

[Authored]
public sealed class TextureEntry
{
    public string file = null!;

    public int width;

    public int height;
}
