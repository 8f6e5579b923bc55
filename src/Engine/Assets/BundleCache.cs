namespace Tessaro.Engine;

/// <summary>
/// Bundles that were downloaded, by name and hash: <c>stage.Get&lt;BundleCache&gt;()</c>. An update downloads those that
/// changed, whichever server or folder they come from.
/// </summary>
public sealed class BundleCache
{
    private const string Ending = ".bundle";

    private readonly string root;

    public BundleCache()
        : this(Path.Combine(Stage.Current.Get<DataFolders>().Persistent, "downloads")) { }

    public BundleCache(string folder) => root = folder;

    public bool Contains(string name, string hash) => File.Exists(PathOf(name, hash));

    /// <summary>Takes the bundle from the cache, or downloads it into the cache. Yield what this returns.</summary>
    public BundleDownload Get(string name, string hash, string url) => new(this, name, hash, url);

    /// <summary>Removes all versions of this bundle but one.</summary>
    public void RemoveOthers(string name, string hash)
    {
        if (!Directory.Exists(FolderOf(name)))
            return;

        var kept = PathOf(name, hash);
        foreach (var file in Directory.GetFiles(FolderOf(name)).Where(file => file != kept))
            TryDelete(file);
    }

    /// <summary>Removes all bundles whose name is this one or begins with it and "/".</summary>
    public void RemoveBelow(string name) => DeleteFilesBelow(FolderOf(name));

    public void Clear() => DeleteFilesBelow(root);

    /// <summary>Null where there is none that can be used. A damaged one is removed.</summary>
    internal Stream? Open(string name, string hash)
    {
        var path = PathOf(name, hash);
        if (!File.Exists(path) || TryOpen(path) is not { } file)
            return null;

        if (BundleHash.Of(file) == hash)
        {
            file.Position = 0;
            return file;
        }

        Log.Warning($"The downloaded bundle {path} is damaged: it is downloaded again.");
        file.Dispose();
        TryDelete(path);
        return null;
    }

    internal void Write(string name, string hash, byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(FolderOf(name));
            SafeFile.Write(PathOf(name, hash), bytes);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The bundle {name} can't be kept: {exception.Message} It is downloaded again next time.");
        }
    }

    /// <summary>A backup or a virus scanner may hold the file. No frame waits for it: the bundle can be downloaded again.</summary>
    private static FileStream? TryOpen(string path)
    {
        try
        {
            return new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The downloaded bundle {path} can't be read and is downloaded again: {exception.Message}");
            return null;
        }
    }

    private static void DeleteFilesBelow(string folder)
    {
        if (!Directory.Exists(folder))
            return;

        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
            TryDelete(file);
    }

    private static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Info($"{path} isn't needed any more, but can't be deleted now: {exception.Message}");
        }
    }

    private string PathOf(string name, string hash) => Path.Combine(FolderOf(name), Uri.EscapeDataString(hash) + Ending);

    /// <summary>Names come from a server, so they are made safe: none may lead out of the cache.</summary>
    private string FolderOf(string name) =>
        Path.Combine([root, .. name.Split('/', StringSplitOptions.RemoveEmptyEntries).Select(Escape)]);

    private static string Escape(string part) => Uri.EscapeDataString(part).Replace("..", "%2E%2E", StringComparison.Ordinal);
}
