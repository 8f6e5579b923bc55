namespace Tessaro.Engine;

/// <summary>
/// Bundles that were downloaded, by address and hash: <c>stage.Get&lt;BundleCache&gt;()</c>. The server's name doesn't
/// count, since the same bundle may come from another one tomorrow.
/// </summary>
public sealed class BundleCache
{
    private const string Ending = ".bundle";

    private readonly string root;

    public BundleCache() : this(Path.Combine(Stage.Current.Get<DataFolders>().Persistent, "downloads")) { }

    public BundleCache(string folder) => root = folder;

    public bool Contains(string url, string hash) => File.Exists(PathOf(url, hash));

    /// <summary>Takes the bundle from the cache, or downloads it into the cache. Yield what this returns.</summary>
    public BundleDownload Get(string url, string hash) => new(this, url, hash);

    /// <summary>Removes all versions of the bundle at this address but one.</summary>
    public void RemoveOthers(string url, string hash)
    {
        if (!Directory.Exists(FolderOf(url))) return;

        var kept = PathOf(url, hash);
        foreach (var file in Directory.GetFiles(FolderOf(url), "*" + Ending).Where(file => file != kept)) File.Delete(file);
    }

    /// <summary>Removes everything at this address and below it.</summary>
    public void RemoveBelow(string url)
    {
        if (Directory.Exists(FolderOf(url))) Directory.Delete(FolderOf(url), recursive: true);
    }

    public void Clear()
    {
        if (Directory.Exists(root)) Directory.Delete(root, recursive: true);
    }

    /// <summary>Null where there is none, or a damaged one, which is removed.</summary>
    internal byte[]? Read(string url, string hash)
    {
        var path = PathOf(url, hash);
        if (!File.Exists(path)) return null;

        var bytes = File.ReadAllBytes(path);
        if (BundleHash.Of(bytes) == hash) return bytes;

        Log.Warning($"The downloaded bundle {path} is damaged: it is downloaded again.");
        File.Delete(path);
        return null;
    }

    internal void Write(string url, string hash, byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(FolderOf(url));
            SafeFile.Write(PathOf(url, hash), bytes);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The bundle {url} can't be kept: {exception.Message} It is downloaded again next time.");
        }
    }

    private string PathOf(string url, string hash) => Path.Combine(FolderOf(url), Uri.EscapeDataString(hash) + Ending);

    /// <summary>Like the address without its server. No name in it can lead out of the cache.</summary>
    private string FolderOf(string url) =>
        Path.Combine([root, .. new Uri(url).AbsolutePath.Split('/', StringSplitOptions.RemoveEmptyEntries).Select(NameOf)]);

    private static string NameOf(string segment) => Uri.EscapeDataString(Uri.UnescapeDataString(segment)).Replace("..", "%2E%2E");
}
