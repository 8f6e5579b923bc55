using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// One folder of bundles that were built together. Its manifest lists them; the source has the folder's name. What takes
/// longer than a frame is a sequence that the caller runs.
/// </summary>
public abstract class AssetSourceBase : DataAsset
{
    /// <summary>Ends in "/".</summary>
    public abstract string pathToBundles { get; }

    public virtual string pathToManifest => pathToBundles + name;

    public BundleManifest? manifest { get; set; }

    public bool isReady => manifest is not null;

    /// <summary>In the manifest's order; none without a manifest.</summary>
    public IReadOnlyList<string> BundleNames => manifest?.BundleNames ?? [];

    protected static AssetLibrary Library => Stage.Current.Get<AssetLibrary>();

    /// <summary>Begins anew, without a manifest.</summary>
    public abstract void Initialize(string assetVersionOverride);

    public abstract IReadOnlyList<string> GetLocallyAvailableBundles();

    public abstract IEnumerator LoadManifest(Action? onManifestLoaded, Action<Exception>? onError);

    public abstract IEnumerator LoadBundle(
        string bundleName,
        Action<AssetBundle>? onBundlesLoaded,
        Action<Exception>? onError,
        Action<float>? onProgress
    );

    public abstract IEnumerator DownloadBundle(
        string bundleName,
        Action<string>? onBundlesDownloaded,
        Action<Exception>? onError,
        Action<float>? onProgress
    );

    public abstract IEnumerator GetDownloadSize(string bundleName, Action<long> onComplete, Action<Exception> onError);

    /// <summary>Loads what can be loaded.</summary>
    public virtual IEnumerator LoadAllAssets(Action<List<AssetBundle>>? onBundlesLoaded, Action<Exception>? onError)
    {
        var loaded = new List<AssetBundle>();
        foreach (var bundle in BundleNames)
            yield return LoadBundle(bundle, loaded.Add, onError, null);
        onBundlesLoaded?.Invoke(loaded);
    }

    public abstract void ClearCache();

    public string CreateBundleUrl(string bundleName) => pathToBundles + bundleName;

    /// <returns>What is wrong with the file, or null.</returns>
    internal static string? TryRead<T>(Func<T?> read, out T? result)
        where T : class
    {
        try
        {
            result = read();
            return null;
        }
        catch (Exception exception) when (exception is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            result = null;
            return exception.Message;
        }
    }

    /// <summary>Only what the manifest lists is ever asked for.</summary>
    protected string? FindHash(string bundleName, Action<Exception>? onError)
    {
        var hash = manifest?.GetHash(bundleName);
        if (hash is null)
            onError?.Invoke(new KeyNotFoundException($"[{GetType().Name}] Bundle name: {bundleName} not found in manifest"));

        return hash;
    }
}
