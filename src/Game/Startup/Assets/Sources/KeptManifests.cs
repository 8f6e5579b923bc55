using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// The manifests that a source fetched, for times without its host: the newest and, as long as nothing was loaded by that,
/// the one before. Whatever becomes of an update, the bundles of one of them are all here.
/// </summary>
/// <param name="path">the file of the newest</param>
internal sealed class KeptManifests(string path)
{
    private readonly string before = Path.ChangeExtension(path, ".before.dat");

    /// <summary>The one before the newest is in use.</summary>
    private bool isFallback;

    public bool HasAny => File.Exists(path);

    public void Add(byte[] fetched)
    {
        isFallback = false;
        try
        {
            var isUpdate = HasAny && !fetched.AsSpan().SequenceEqual(File.ReadAllBytes(path));
            if (isUpdate && !File.Exists(before))
                File.Move(path, before);
            SafeFile.Write(path, fetched);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning(
                $"The manifest can't be kept at {path}: {exception.Message} Without its host the game won't find its bundles."
            );
        }
    }

    /// <summary>Null where there is none, or only damaged ones.</summary>
    /// <param name="read">reads a file; null for a damaged one</param>
    public BundleManifest? Find(Func<string, BundleManifest?> read)
    {
        foreach (var file in new[] { before, path }.Where(File.Exists))
        {
            if (read(file) is not { } manifest)
                continue;

            isFallback = file == before;
            return manifest;
        }

        return null;
    }

    /// <summary>A bundle was loaded by the manifest in use.</summary>
    /// <returns>Whether it is the newest, so that older bundles aren't needed any more.</returns>
    public bool Confirm()
    {
        if (!isFallback)
            File.Delete(before);
        return !isFallback;
    }

    public void Clear()
    {
        File.Delete(path);
        File.Delete(before);
    }
}
