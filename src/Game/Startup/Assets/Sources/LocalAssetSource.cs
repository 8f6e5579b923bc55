/*
 * Reads a manifest and its bundles straight from the program's package folder, with no cache or
 * network between. LoadManifest must succeed before LoadBundle or GetDownloadSize, which report a
 * bundle as not found without it. Both loading sequences finish without waiting for a frame.
 */
using System.Collections;
using System.Resources;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Bundles that come with the program.</summary>
public class LocalAssetSource : AssetSourceBase
{
    /// <summary>
    /// The closing "/" is needed because the paths of the manifest and the bundles are made by
    /// appending a name.
    /// </summary>
    public override string pathToBundles =>
        Path.Combine(Package, "content", BuildConfig.BUNDLE_FOLDER, BuildConfig.PLATFORM, name) + "/";

    private static string Package => Stage.Current.Get<DataFolders>().Package;

    public override void Initialize(string assetVersionOverride) => manifest = null;

    /// <summary>
    /// What the manifest lists counts as present; the files themselves aren't checked.
    /// </summary>
    public override IReadOnlyList<string> GetLocallyAvailableBundles() => BundleNames;

    public override IEnumerator LoadManifest(Action? onManifestLoaded, Action<Exception>? onError)
    {
        // A failed read leaves null here, so an earlier manifest doesn't outlive it.
        var error = TryRead(() => BundleManifest.Read(Library, File.ReadAllBytes(pathToManifest), name), out var read);
        manifest = read;
        if (isReady)
        {
            onManifestLoaded?.Invoke();
        }
        else if (error is null)
        {
            // The read threw nothing and still gave no manifest; files that are missing or damaged
            // go to the last branch.
            onError?.Invoke(
                new TypeLoadException(
                    $"[LocalAssetSource] while grabbing the manifest at {pathToManifest}, "
                        + "a type other than BundleManifest was found"
                )
            );
        }
        else
        {
            onError?.Invoke(
                new MissingManifestResourceException(
                    $"[LocalAssetSource] www error caught on local manifest at {pathToManifest}. Error: {error}"
                )
            );
        }

        yield break;
    }

    public override IEnumerator LoadBundle(
        string bundleName,
        Action<AssetBundle>? onBundlesLoaded,
        Action<Exception>? onError,
        Action<float>? onProgress
    )
    {
        // FindHash has reported the error already, so the sequence just ends.
        if (FindHash(bundleName, onError) is null)
            yield break;

        var error = TryRead(() => Library.Open(File.OpenRead(CreateBundleUrl(bundleName)), bundleName), out var bundle);
        if (error is null)
            onBundlesLoaded?.Invoke(bundle!);
        else
            onError?.Invoke(new IOException($"[LocalAssetSource] Bundle: {bundleName} could not be loaded. Error: {error}"));
    }

    public override IEnumerator DownloadBundle(
        string bundleName,
        Action<string>? onBundlesDownloaded,
        Action<Exception>? onError,
        Action<float>? onProgress
    )
    {
        // There is nothing to fetch: success follows one frame later, without a look at the
        // manifest.
        yield return null;
        onBundlesDownloaded?.Invoke(bundleName);
    }

    public override IEnumerator GetDownloadSize(string bundleName, Action<long> onComplete, Action<Exception> onError)
    {
        // A listed bundle costs 0 bytes; one that isn't listed goes to onError.
        if (FindHash(bundleName, onError) is not null)
            onComplete(0);
        yield break;
    }

    public override void ClearCache() { }
}
