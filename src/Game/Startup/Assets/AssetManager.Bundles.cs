/*
 * Brings asset bundles onto the device and into memory, and answers which are there. DownloadOnce
 * and LoadOnce first wait for a running transfer of the same bundle, then answer from
 * downloadedBundles or loadedBundles, or let Run start the source's own steps. They share the
 * transfers table, so a load and a download of one bundle take turns. Batches go through
 * TransferEach, which makes the single request for one name after another. Results and failures
 * come back through callbacks, and Initialize must have set assetSources before a source can be
 * found.
 */
using System.Collections;
using System.Net;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Downloads, loads and unloads bundles.</summary>
public sealed partial class AssetManager
{
    /// <summary>By bundle. A second request for a bundle waits for the transfer that is under way.</summary>
    private readonly Dictionary<string, SequenceHandle> transfers = [];

    /// <summary>By address. They are for those who asked for them: no look-up finds what is in them.</summary>
    private readonly Dictionary<string, AssetBundle> unlistedBundles = [];

    private delegate SequenceHandle Transfer(
        string bundleName,
        Action? onFinished,
        Action<Exception>? onError,
        Action<float>? onProgress
    );

    /// <summary>Removes everything that any source ever downloaded.</summary>
    public static void ClearCache()
    {
        Stage.Current.Get<BundleCache>().Clear();
        // Covers the sources of each build configuration, not just the one in use. They are read
        // from the resources and not from assetSources, so this also works before Initialize.
        foreach (var config in Stage.Current.Get<Resources>().LoadAll<BuildConfig>())
        {
            foreach (var source in AssetManagerData.Of(config)?.sources ?? [])
                ClearCache(source);
        }
    }

    public static void ClearCache(AssetSourceBase source) => source.ClearCache();

    public void ClearCache(string assetBundleName)
    {
        // The text is compared with the names of sources, not of bundles. Nothing happens if no
        // source has it, or before Initialize has set assetSources.
        if (assetSources?.FirstOrDefault(source => source.name == assetBundleName) is { } named)
            ClearCache(named);
    }

    public string[] GetAllDownloadedBundles() => [.. downloadedBundles];

    public string[] GetBundlesReqiringDownload() => GetBundlesRequiringDownload(null);

    public string[] GetBundlesRequiringDownload(Predicate<string>? bundleFilter) =>
        [.. NamesOf(OnlineSources, bundleFilter).Where(name => !IsBundleDownloaded(name))];

    public string GetOnlineAssetVersion(string sourceName) =>
        OnlineSources.FirstOrDefault(source => source.name == sourceName)?.version ?? "";

    /// <summary>
    /// Compares the name exactly as given, whereas DownloadBundle and LoadBundle lower its case
    /// first.
    /// </summary>
    public bool IsBundleDownloaded(string bundleName) => downloadedBundles.Contains(bundleName);

    public bool IsBundleLoaded(string bundleName) => loadedBundles.ContainsKey(bundleName);

    public SequenceHandle GetBundleDownloadSize(string bundleName, Action<long> onComplete, Action<Exception> onError) =>
        Start(AskSize(bundleName.ToLowerInvariant(), onComplete, onError));

    public AssetManagerDownloads CreateDownloadHandler(string[] bundleNames) => new(bundleNames, AddDownloaded);

    public SequenceHandle DownloadBundle(
        string bundleName,
        Action? onDownloadFinished = null,
        Action<Exception>? onError = null,
        Action<float>? onProgressUpdate = null
    ) => Start(DownloadOnce(bundleName.ToLowerInvariant(), onDownloadFinished, onError, onProgressUpdate), DOWNLOAD_POOL_KEY);

    public SequenceHandle DownloadAllAssets(
        Action? onDownloadComplete = null,
        Action<Exception>? onError = null,
        Action<float>? onProgress = null,
        Predicate<string>? bundleFilter = null
    )
    {
        // The list is fixed here, before the task starts. If another request brings one of these
        // bundles meanwhile, DownloadOnce finds it present and finishes at once.
        var missing = GetBundlesRequiringDownload(bundleFilter);
        return Start(TransferEach(missing, DownloadBundle, onDownloadComplete, onError, onProgress), DOWNLOAD_POOL_KEY);
    }

    public SequenceHandle LoadBundle(
        string bundleName,
        Action? onLoadFinished = null,
        Action<Exception>? onError = null,
        Action<float>? onProgress = null
    ) => Start(LoadOnce(bundleName.ToLowerInvariant(), onLoadFinished, onError, onProgress), LOAD_POOL_KEY);

    public SequenceHandle LoadAllDownloadedBundles(
        Action? onComplete = null,
        Action<Exception>? onError = null,
        Action<float>? onProgress = null,
        Predicate<string>? bundleFilter = null
    )
    {
        string[] missing = [.. downloadedBundles.Where(name => !IsBundleLoaded(name) && IsMeant(name, bundleFilter))];
        return Start(TransferEach(missing, LoadBundle, onComplete, onError, onProgress), LOAD_POOL_KEY);
    }

    public SequenceHandle LoadAllAssetBundles(
        Action? onComplete = null,
        Action<Exception>? onError = null,
        Action<float>? onProgress = null,
        Predicate<string>? bundleFilter = null
    )
    {
        string[] missing = [.. NamesOf(assetSources ?? [], bundleFilter).Where(name => !IsBundleLoaded(name))];
        return Start(TransferEach(missing, LoadBundle, onComplete, onError, onProgress));
    }

    /// <summary>
    /// Loading starts at the call, as this is no iterator; the steps it returns only wait for the
    /// end.
    /// </summary>
    public IEnumerator LoadAllAssets(Action? onComplete = null, Action<Exception>? onError = null) =>
        LoadAllAssetBundles(onComplete, onError).ToEnd();

    public SequenceHandle DownloadBundleFromURL(
        string url,
        Action<AssetBundle>? onDownloadFinished,
        Action<Exception>? onError = null,
        Action<float>? onProgress = null
    ) => Start(DownloadUnlisted(url, onDownloadFinished, onError, onProgress));

    public void UnloadBundleAssets(string bundleName, bool removeReferences)
    {
        // Taken out of the dictionary, so that IsBundleLoaded turns false and a later LoadBundle
        // loads it anew. A name that isn't loaded is ignored.
        if (loadedBundles.Remove(bundleName.ToLowerInvariant(), out var bundle))
            bundle.Unload(removeReferences);
    }

    public void UnloadAllBundles()
    {
        foreach (var name in downloadedBundles)
            UnloadBundleAssets(name, removeReferences: true);
    }

    private static bool IsMeant(string bundleName, Predicate<string>? filter) => filter is null || filter(bundleName);

    private static IEnumerable<string> NamesOf(IEnumerable<AssetSourceBase> sources, Predicate<string>? filter) =>
        sources.SelectMany(source => source.BundleNames).Where(name => IsMeant(name, filter));

    /// <summary>One after the other, so that a failure leaves whole bundles behind and the progress grows steadily.</summary>
    private static IEnumerator TransferEach(
        string[] names,
        Transfer transfer,
        Action? onComplete,
        Action<Exception>? onError,
        Action<float>? onProgress
    )
    {
        var (completed, failed) = (0, false);
        foreach (var name in names)
        {
            // Stop and the counter run as callbacks during this wait, so failed is known when the
            // steps go on. After a failure the remaining names aren't tried and onComplete isn't
            // called.
            yield return transfer(name, () => completed++, Stop, Report).ToEnd();
            if (failed)
                yield break;
        }

        onComplete?.Invoke();

        // Each bundle counts the same, whatever its size. With 4 names, 1 completed and the next
        // at 0.5, the result is 0.25 + 0.125 = 0.375. An empty list doesn't get here, so nothing
        // is divided by zero.
        void Report(float current) => onProgress?.Invoke((float)completed / names.Length + current / names.Length);

        void Stop(Exception error)
        {
            failed = true;
            onError?.Invoke(error);
        }
    }

    private IEnumerator DownloadUnlisted(
        string url,
        Action<AssetBundle>? onFinished,
        Action<Exception>? onError,
        Action<float>? onProgress
    )
    {
        // An entry counts only while the library still has the bundle; otherwise it is downloaded
        // again and the entry replaced.
        if (unlistedBundles.TryGetValue(url, out var known) && Library.Bundles.Contains(known))
        {
            onFinished?.Invoke(known);
            yield break;
        }

        using var request = new HttpCall(url);
        request.Send();
        for (; !request.IsDone; onProgress?.Invoke(request.DownloadProgress))
            yield return null;

        AssetBundle? bundle = null;
        // What follows the last slash: "packs/a.bin" gives "a.bin". Without a slash LastIndexOf is
        // -1, so the whole text is taken.
        var name = url[(url.LastIndexOf('/') + 1)..];
        // The bytes are read only if the request has no error of its own. Null from both means
        // success, and bundle is then taken as set.
        var error = request.Error ?? AssetSourceBase.TryRead(() => Library.Open(request.Download!.Bytes, name), out bundle);
        if (error is null)
            onFinished?.Invoke(unlistedBundles[url] = bundle!);
        else
            onError?.Invoke(new WebException($"OnlineAssetSource] Error: {error} at URL: {url}"));
    }

    /// <summary>
    /// The first source that lists the name wins, so the order of assetSources decides between two.
    /// Callers just end on null and leave the report to Fail.
    /// </summary>
    private AssetSourceBase? FindSource(string bundleName, Action<Exception>? onError) =>
        assetSources?.FirstOrDefault(source => source.BundleNames.Contains(bundleName))
        ?? Fail<AssetSourceBase>(
            onError,
            new KeyNotFoundException($"[AssetManager] Bundle name: {bundleName} not found in any sources")
        );

    private IEnumerator AskSize(string name, Action<long> onComplete, Action<Exception> onError)
    {
        if (FindSource(name, onError) is { } source)
            yield return source.GetDownloadSize(name, onComplete, onError);
    }

    private IEnumerator DownloadOnce(string name, Action? onFinished, Action<Exception>? onError, Action<float>? onProgress)
    {
        // The other transfer may also be a load. If it ends without the bundle, this request goes
        // on and starts its own; while it waits it reports no progress.
        while (!IsBundleDownloaded(name) && IsOnItsWay(name))
            yield return null;

        if (IsBundleDownloaded(name))
        {
            onFinished?.Invoke();
        }
        else if (FindSource(name, onError) is { } source)
        {
            yield return Run(name, source.DownloadBundle(name, Finish, onError, onProgress), DOWNLOAD_POOL_KEY);
        }

        void Finish(string downloaded)
        {
            AddDownloaded(downloaded);
            onFinished?.Invoke();
        }
    }

    private IEnumerator LoadOnce(string name, Action? onFinished, Action<Exception>? onError, Action<float>? onProgress)
    {
        // Waits for a mere download too; once that has ended, the load follows.
        while (!IsBundleLoaded(name) && IsOnItsWay(name))
            yield return null;

        if (IsBundleLoaded(name))
        {
            onFinished?.Invoke();
        }
        else if (FindSource(name, onError) is { } source)
        {
            yield return Run(name, source.LoadBundle(name, Finish, onError, onProgress), LOAD_POOL_KEY);

            void Finish(AssetBundle bundle)
            {
                // Stored under the bundle's own name, while LoadOnce asks for the lower-case one;
                // the two must agree for a second request to find it.
                loadedBundles[bundle.Name] = bundle;
                if (source is OnlineAssetSource)
                    AddDownloaded(bundle.Name); // it is in the cache now
                onFinished?.Invoke();
            }
        }
    }

    /// <summary>False also when its tasks were ended on the way, so that it can start anew.</summary>
    private bool IsOnItsWay(string name) => transfers.TryGetValue(name, out var transfer) && transfer.IsRunning;

    private IEnumerator Run(string name, IEnumerator transfer, string group)
    {
        // As this method isn't an iterator, the transfer is started and entered at the call, not
        // when the returned steps are walked. Nothing yields between the callers' check and this
        // line, so other requests find the entry and wait.
        transfers[name] = Start(transfer, group);
        return transfers[name].ToEnd();
    }
}
