using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// An online source that always asks the host, and takes the bundles of exactly the version that it was given, even where
/// this device has heard of a newer one.
/// </summary>
public sealed class EmbeddedUpdateableSource : OnlineAssetSource
{
    private string overrideAssetVersion = "";

    /// <summary>Whether bundles may be downloaded before they are needed.</summary>
    public static bool allowRemoteAssetDownload => true;

    public static bool areRemoteAssetsNewerThanEmbedded => true;

    public static bool isOverrideVersionDifferentFromCurrent => true;

    public static Version embeddedBundleVersion => new(0, 0);

    public override bool loadRemoteManifest => true;

    public override string pathToBundles => FolderOf(overrideAssetVersion);

    /// <exception cref="FormatException">The version is missing, or can't be read.</exception>
    public override void Initialize(string assetVersionOverride)
    {
        overrideAssetVersion = assetVersionOverride;
        Log.Info($"[EmbeddedUpdateableSource] Cached asset version: {cachedAssetVersion}");
        Log.Info($"[EmbeddedUpdateableSource] Override asset version: {assetVersionOverride}");
        Log.Info($"[EmbeddedUpdateableSource] Asset Version: {version}");
        ReadVersion(assetVersionOverride.Length > 0 ? assetVersionOverride : version);

        Log.Info($"[EmbeddedUpdateableSource] Using Remote Assets {assetVersionOverride}");
        base.Initialize(assetVersionOverride);
    }

    public override IEnumerator LoadBundle(
        string bundleName,
        Action<AssetBundle>? onBundlesLoaded,
        Action<Exception>? onError,
        Action<float>? onProgress
    )
    {
        yield return base.LoadBundle(bundleName, onBundlesLoaded, onError, onProgress);
        Log.Info($"[EmbeddedUpdateableSource] Loaded REMOTE Bundle: {bundleName}");
    }
}
