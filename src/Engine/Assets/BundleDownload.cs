namespace Tessaro.Engine;

/// <summary>A bundle on its way from cache or server.</summary>
public sealed class BundleDownload : IPending, IDisposable
{
    private readonly BundleCache cache;
    private readonly string name;
    private readonly string hash;
    private readonly HttpCall? call;
    private Stream? content;

    internal BundleDownload(BundleCache cache, string name, string hash, string url)
    {
        this.cache = cache;
        this.name = name;
        this.hash = hash;
        content = cache.Open(name, hash);
        if (content is not null)
            return;

        call = new HttpCall(url);
        call.Finished += TakeReply;
        call.Send();
    }

    public bool IsDone => call?.IsDone ?? true;

    /// <summary>From 0 to 1.</summary>
    public float Progress => call?.DownloadProgress ?? 1;

    /// <summary>What went wrong; null when nothing did.</summary>
    public string? Error { get; private set; }

    /// <summary>Hands the bundle over, once; it is read from the disk as far as it is needed.</summary>
    /// <exception cref="InvalidDataException">It can't be opened; the message says why.</exception>
    public AssetBundle Open(AssetLibrary library)
    {
        var opened = content ?? throw new InvalidOperationException($"The bundle {name} isn't here, or was opened already.");
        content = null;
        return library.Open(opened, name);
    }

    /// <summary>Ends a transfer that nobody waits for any longer.</summary>
    public void Abort(string reason)
    {
        if (IsDone)
            return;

        call!.Abort();
        Error = reason;
    }

    /// <summary>Ends a transfer that still runs.</summary>
    public void Dispose()
    {
        call?.Dispose();
        content?.Dispose();
    }

    private void TakeReply()
    {
        var reply = call!.Download!.Bytes;
        Error = call.Error;
        if (Error is null && BundleHash.Of(reply) != hash)
        {
            Error = $"{call.Url} isn't the bundle that the manifest names: its hash is another.";
        }

        if (Error is not null)
            return;

        cache.Write(name, hash, reply);
        content = cache.Open(name, hash) ?? new MemoryStream(reply, writable: false);
    }
}
