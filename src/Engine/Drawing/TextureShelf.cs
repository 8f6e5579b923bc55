namespace Tessaro.Engine;

/// <summary>Keeps the pixels of the textures that were drawn last. When it is too full, the others give their memory back.</summary>
internal sealed class TextureShelf
{
    private readonly Dictionary<Texture, long> lastFrames = [];
    private long frame;
    private long bytesOfFrame;

    public void Use(Texture texture) => lastFrames[texture] = frame;

    /// <returns>False if this frame would use more bytes than that.</returns>
    public bool TryUse(Texture texture, long most)
    {
        if (lastFrames.GetValueOrDefault(texture, -1) == frame)
            return true;
        if (bytesOfFrame + texture.Bytes > most)
            return false;

        bytesOfFrame += texture.Bytes;
        Use(texture);
        return true;
    }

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
        bytesOfFrame = 0;
    }

    private long CountBytes()
    {
        var bytes = 0L;
        foreach (var texture in lastFrames.Keys)
            bytes += texture.Bytes;
        return bytes;
    }
}
