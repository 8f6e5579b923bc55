namespace Tessaro.Engine;

/// <summary>Keeps the pixels of the textures that were drawn last. When it is too full, the others give their memory back.</summary>
internal sealed class TextureShelf
{
    private readonly Dictionary<Texture, long> lastFrames = [];
    private long frame;
    private long bytes;

    public void Use(Texture texture)
    {
        if (lastFrames.TryAdd(texture, frame))
            bytes += texture.Bytes;
        else
            lastFrames[texture] = frame;
    }

    /// <summary>Ends a frame. What it has used stays, even if that is more than there is room for.</summary>
    public void Tidy(long room)
    {
        while (bytes > room)
        {
            var (oldest, lastFrame) = lastFrames.MinBy(entry => entry.Value);
            if (lastFrame == frame || !oldest.TryRelease())
                break;

            lastFrames.Remove(oldest);
            bytes -= oldest.Bytes;
        }

        frame++;
    }
}
