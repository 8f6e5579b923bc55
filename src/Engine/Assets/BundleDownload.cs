namespace Tessaro.Engine;

/// <summary>A bundle on its way from cache or server.</summary>
public sealed class BundleDownload : IPending, IDisposable
{
    private readonly BundleCache cache;
    private readonly string url;
    private readonly string hash;
    private readonly HttpCall? call;

    internal BundleDownload(BundleCache cache, string url, string hash)
    {
        this.cache = cache;
        this.url = url;
        this.hash = hash;
        Bytes = cache.Read(url, hash);
        if (Bytes is not null) return;

        call = new HttpCall(url);
        call.Finished += TakeReply;
        call.Send();
    }

    public bool IsDone => call?.IsDone ?? true;

    /// <summary>From 0 to 1.</summary>
    public float Progress => call?.DownloadProgress ?? 1;

    /// <summary>What went wrong; null when nothing did.</summary>
    public string? Error { get; private set; }

    /// <summary>The whole bundle; null until it is done and when it failed.</summary>
    public byte[]? Bytes { get; private set; }

    public void Dispose() => call?.Dispose();

    private void TakeReply()
    {
        var reply = call!.Download!.Bytes;
        Error = call.Error;
        if (Error is null && BundleHash.Of(reply) != hash)
        {
            Error = $"{url} isn't the bundle that the manifest names: its hash is another.";
        }
        if (Error is not null) return;

        Bytes = reply;
        cache.Write(url, hash, reply);
    }
}
