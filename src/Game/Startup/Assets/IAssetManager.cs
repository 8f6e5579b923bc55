/*
 * Sets out how callers such as ShippedAssets and AssetReference reach bundles and assets.
 * Initialize comes first, and ShippedAssets loads the bundles from its completion callback. After
 * that, bundles are handled by name, and an asset is looked up in one named bundle or in whichever
 * loaded one has it. Where onError is optional, a caller that leaves it out has only the result to
 * go by.
 */
using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// All that the game knows of its bundles: which there are, which are on the device, which are loaded, and the assets in
/// them. What takes longer than a frame reports to its callbacks and returns what a sequence can wait for.
/// </summary>
public interface IAssetManager
{
    /// <summary>
    /// ShippedAssets.Open reads this first and skips initialization when it is true.
    /// </summary>
    bool isReady { get; }

    void SetABTestService(IABTestService service);

    /// <summary>
    /// A bare iterator: nothing runs until the caller drives it, as ShippedAssets does by wrapping
    /// it in a Task.
    /// </summary>
    IEnumerator Initialize(Action? onComplete = null, Action<Exception>? onError = null, string assetVersionOverride = "");

    SequenceHandle LoadAllAssetBundles(
        Action? onComplete = null,
        Action<Exception>? onError = null,
        Action<float>? onProgress = null,
        Predicate<string>? bundleFilter = null
    );

    SequenceHandle DownloadAllAssets(
        Action? onDownloadComplete = null,
        Action<Exception>? onError = null,
        Action<float>? onProgress = null,
        Predicate<string>? bundleFilter = null
    );

    string[] GetAllDownloadedBundles();

    string[] GetBundlesRequiringDownload(Predicate<string>? bundleFilter);

    string[] GetBundlesReqiringDownload();

    string GetOnlineAssetVersion(string sourceName);

    /// <summary>
    /// AssetReference asks this before LoadBundle and throws when it is false; OnlineAssetSource
    /// reports a download size of 0 when it is true.
    /// </summary>
    bool IsBundleDownloaded(string bundleName);

    bool IsBundleLoaded(string bundleName);

    void ClearCache(string assetBundleName);

    string[] GetAllAssetNames(string bundleName, Action<Exception>? onError = null);

    bool HasAsset(string assetName);

    bool HasAsset(string bundleName, string assetName);

    /// <summary>
    /// A miss can show twice: LoadedAssets first calls onError and then returns null.
    /// </summary>
    M? GetAsset<M>(string assetName, Action<Exception>? onError = null)
        where M : class;

    SequenceHandle GetAssetAsync<M>(string assetName, Action<M>? onComplete, Action<Exception>? onError = null)
        where M : class;

    M? GetAssetFromBundle<M>(string bundleName, string assetName, Action<Exception>? onError = null)
        where M : class;

    SequenceHandle GetAssetFromBundleAsync<M>(
        string bundleName,
        string assetName,
        Action<M>? onComplete,
        Action<Exception>? onError = null
    )
        where M : class;

    M[]? GetAssetWithSubAssetsFromBundle<M>(string bundleName, string assetName, Action<Exception>? onError = null)
        where M : class;

    SequenceHandle DownloadBundleFromURL(
        string url,
        Action<AssetBundle>? onDownloadFinished,
        Action<Exception>? onError = null,
        Action<float>? onProgress = null
    );

    /// <summary>
    /// Both callbacks are required here, as the size or the failure comes only through them.
    /// </summary>
    SequenceHandle GetBundleDownloadSize(string bundleName, Action<long> onComplete, Action<Exception> onError);

    AssetManagerDownloads CreateDownloadHandler(string[] bundleNames);

    SequenceHandle DownloadBundle(
        string bundleName,
        Action? onDownloadFinished = null,
        Action<Exception>? onError = null,
        Action<float>? onProgressUpdate = null
    );

    /// <summary>
    /// The filter gets a bundle's name; ShippedAssets.IsGlobal, for one, leaves out the bundles of
    /// events.
    /// </summary>
    SequenceHandle LoadAllDownloadedBundles(
        Action? onComplete = null,
        Action<Exception>? onError = null,
        Action<float>? onProgress = null,
        Predicate<string>? bundleFilter = null
    );

    SequenceHandle LoadBundle(
        string bundleName,
        Action? onLoadFinished = null,
        Action<Exception>? onError = null,
        Action<float>? onProgress = null
    );

    /// <param name="removeReferences">Whether the assets that came from the bundle end with it.</param>
    void UnloadBundleAssets(string bundleName, bool removeReferences);

    void UnloadAllBundles();
}
