namespace Tessaro.Engine;

/// <summary>
/// A picture from a web address. Any number may be asked for at once: a few run at a time, the others wait
/// their turn. <see cref="Texture"/> belongs to the caller, who disposes of it.
/// </summary>
public sealed class PictureDownload(string url) : IPending, IDisposable
{
    private const int MostBytes = 16 * 1024 * 1024;
    private const int MostPixels = 4096 * 4096;

    private readonly HttpCall call = new(url) { Download = new DownloadBuffer(MostBytes), MostRedirects = 5 };

    public bool IsDone { get; private set; }

    /// <summary>Null until it is done and when it failed.</summary>
    public Texture? Texture { get; private set; }

    /// <summary>What went wrong; null when nothing did.</summary>
    public string? Error { get; private set; }

    internal bool IsUnderWay => !call.IsDone;

    public IPending Send()
    {
        Stage.Current.Get<PictureQueue>().Add(this);
        return this;
    }

    /// <summary>Stops it, whether it runs or waits.</summary>
    public void Abort()
    {
        if (IsDone)
            return;

        call.Abort();
        Finish();
    }

    public void Dispose() => Abort();

    internal void Start() => call.Send();

    internal void Finish()
    {
        if (IsDone)
            return;

        Error = call.Error;
        if (Error is null)
            Decode();
        IsDone = true;
    }

    private void Decode()
    {
        try
        {
            var texture = Texture.Decode(call.Download!.Bytes, url);
            if ((long)texture.Width * texture.Height <= MostPixels)
            {
                Texture = texture;
                return;
            }

            texture.Dispose();
            Error = $"{url} is too large: {texture.Width} x {texture.Height} pixels.";
        }
        catch (InvalidDataException exception)
        {
            Error = exception.Message;
        }
    }
}
