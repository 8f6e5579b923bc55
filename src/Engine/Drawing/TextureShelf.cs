namespace Tessaro.Engine;

/// <summary>Keeps the pixels of the textures that were drawn last. When it is too full, the others give their memory back.</summary>
internal sealed class TextureShelf
{
    private readonly Dictionary<Texture, long> lastFrames = [];
    private long frame;

    public void Use(Texture texture) => lastFrames[texture] = frame;

    /// <summary>Ends a frame. What it has used stays, even if that is more than there is room for.</summary>
    public void Tidy(long room)
    {
        while (CountBytes() > room)
        {
            var (oldest, lastFrame) = lastFrames.MinBy(entry => entry.Value);
            if (lastFrame == frame || !oldest.TryRelease())
                break;

            lastFrames.Remove(oldest);
        }

        frame++;
    }

    private long CountBytes()
    {
        var bytes = 0L;
        foreach (var texture in lastFrames.Keys)
            bytes += texture.Bytes;
        return bytes;
    }
}
