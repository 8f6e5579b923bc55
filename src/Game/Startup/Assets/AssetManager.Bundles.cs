using System.Collections;
using System.Net;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Downloads, loads and unloads bundles.</summary>
public sealed partial class AssetManager
{
    /// <summary>By bundle: who asks for one that is on its way waits for it.</summary>
    private readonly Dictionary<string, SequenceHandle> transfers = [];

    private delegate SequenceHandle Transfer(string bundleName, Action? onFinished, Action<Exception>? onError, Action<float>? onProgress);

    /// <summary>Removes everything that any source ever downloaded.</summary>
    public static void ClearCache()
    {
        Stage.Current.Get<BundleCache>().Clear();
        foreach (var data in Stage.Current.Get<Resources>().LoadAll<BuildConfig>().Select(AssetManagerData.Of).OfType<AssetManagerData>())
        {
            foreach (var source in data.sources) ClearCache(source);
        }
    }

    public static void ClearCache(AssetSourceBase source) => source.ClearCache();

    public void ClearCache(string assetBundleName)
    {
        if (_assetSources?.FirstOrDefault(source => source.name == assetBundleName) is { } named) ClearCache(named);
    }

    public string[] GetAllDownloadedBundles() => [.. _downloadedBundles];

    public string[] GetBundlesReqiringDownload() => GetBundlesRequiringDownload(null);

    public string[] GetBundlesRequiringDownload(Predicate<string>? bundleFilter) =>
        [.. NamesOf(OnlineSources, bundleFilter).Where(name => !IsBundleDownloaded(name))];

    public string GetOnlineAssetVersion(string sourceName) => OnlineSources.FirstOrDefault(source => source.name == sourceName)?.version ?? "";

    public bool IsBundleDownloaded(string bundleName) => _downloadedBundles.Contains(bundleName);

    public bool IsBundleLoaded(string bundleName) => _loadedBundles.ContainsKey(bundleName);

    public SequenceHandle GetBundleDownloadSize(string bundleName, Action<long> onComplete, Action<Exception> onError)
    {
        bundleName = bundleName.ToLowerInvariant();
        return Start(FindSource(bundleName, onError)?.GetDownloadSize(bundleName, onComplete, onError) ?? Nothing());
    }

    public AssetManagerDownloads CreateDownloadHandler(string[] bundleNames) => new(bundleNames, AddDownloaded);

    public SequenceHandle DownloadBundle(
        string bundleName, Action? onDownloadFinished = null, Action<Exception>? onError = null, Action<float>? onProgressUpdate = null) =>
        Start(DownloadOnce(bundleName.ToLowerInvariant(), onDownloadFinished, onError, onProgressUpdate), DOWNLOAD_POOL_KEY);

    public SequenceHandle DownloadAllAssets(
        Action? onDownloadComplete = null, Action<Exception>? onError = null, Action<float>? onProgress = null, Predicate<string>? bundleFilter = null) =>
        Start(TransferEach(GetBundlesRequiringDownload(bundleFilter), DownloadBundle, onDownloadComplete, onError, onProgress), DOWNLOAD_POOL_KEY);

    public SequenceHandle LoadBundle(
        string bundleName, Action? onLoadFinished = null, Action<Exception>? onError = null, Action<float>? onProgress = null) =>
        Start(LoadOnce(bundleName.ToLowerInvariant(), onLoadFinished, onError, onProgress), LOAD_POOL_KEY);

    public SequenceHandle LoadAllDownloadedBundles(
        Action? onComplete = null, Action<Exception>? onError = null, Action<float>? onProgress = null, Predicate<string>? bundleFilter = null) =>
        Start(LoadEach(_downloadedBundles.Where(name => bundleFilter?.Invoke(name) ?? true), onComplete, onError, onProgress), LOAD_POOL_KEY);

    public SequenceHandle LoadAllAssetBundles(
        Action? onComplete = null, Action<Exception>? onError = null, Action<float>? onProgress = null, Predicate<string>? bundleFilter = null) =>
        Start(LoadEach(NamesOf(_assetSources ?? [], bundleFilter), onComplete, onError, onProgress));

    public IEnumerator LoadAllAssets(Action? onComplete = null, Action<Exception>? onError = null)
    {
        yield return LoadAllAssetBundles(onComplete, onError).ToEnd();
    }

    public SequenceHandle DownloadBundleFromURL(
        string url, Action<AssetBundle>? onDownloadFinished, Action<Exception>? onError = null, Action<float>? onProgress = null) =>
        Start(DownloadUnlisted(url, onDownloadFinished, onError, onProgress));

    public void UnloadBundleAssets(string bundleName, bool removeReferences)
    {
        if (_loadedBundles.Remove(bundleName.ToLowerInvariant(), out var bundle)) bundle.Unload(removeReferences);
    }

    public void UnloadAllBundles()
    {
        foreach (var name in _downloadedBundles) UnloadBundleAssets(name, removeReferences: true);
    }

    private static IEnumerator Nothing()
    {
        yield break;
    }

    private static IEnumerable<string> NamesOf(IEnumerable<AssetSourceBase> sources, Predicate<string>? filter) =>
        sources.SelectMany(source => source.BundleNames).Where(name => filter?.Invoke(name) ?? true);

    private AssetSourceBase? FindSource(string bundleName, Action<Exception>? onError)
    {
        var source = _assetSources?.FirstOrDefault(one => one.BundleNames.Contains(bundleName));
        if (source is null) onError?.Invoke(new KeyNotFoundException($"[AssetManager] Bundle name: {bundleName} not found in any sources"));
        return source;
    }

    private IEnumerator DownloadOnce(string name, Action? onFinished, Action<Exception>? onError, Action<float>? onProgress)
    {
        while (!IsBundleDownloaded(name) && IsOnItsWay(name)) yield return null;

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
        while (!IsBundleLoaded(name) && IsOnItsWay(name)) yield return null;

        if (IsBundleLoaded(name))
        {
            onFinished?.Invoke();
        }
        else if (FindSource(name, onError) is { } source)
        {
            yield return Run(name, source.LoadBundle(name, Finish, onError, onProgress), LOAD_POOL_KEY);

            void Finish(AssetBundle bundle)
            {
                _loadedBundles[bundle.Name] = bundle;
                if (source is OnlineAssetSource) AddDownloaded(bundle.Name); // it is in the cache now
                onFinished?.Invoke();
            }
        }
    }

    /// <summary>False also when its tasks were ended on the way, so that it can start anew.</summary>
    private bool IsOnItsWay(string name) => transfers.TryGetValue(name, out var transfer) && transfer.IsRunning;

    private IEnumerator Run(string name, IEnumerator transfer, string group) => (transfers[name] = Start(transfer, group)).ToEnd();

    private IEnumerator LoadEach(IEnumerable<string> names, Action? onComplete, Action<Exception>? onError, Action<float>? onProgress) =>
        TransferEach([.. names.Where(name => !IsBundleLoaded(name))], LoadBundle, onComplete, onError, onProgress);

    /// <summary>One after the other, so that a failure leaves whole bundles behind and the progress grows steadily.</summary>
    private static IEnumerator TransferEach(
        IReadOnlyCollection<string> names, Transfer transfer, Action? onComplete, Action<Exception>? onError, Action<float>? onProgress)
    {
        var (completed, failed) = (0, false);
        foreach (var name in names)
        {
            yield return transfer(name, () => completed++, Fail, Report).ToEnd();
            if (failed) yield break;
        }

        onComplete?.Invoke();

        void Report(float current) => onProgress?.Invoke((float)completed / names.Count + current / names.Count);

        void Fail(Exception error)
        {
            failed = true;
            onError?.Invoke(error);
        }
    }

    private static IEnumerator DownloadUnlisted(string url, Action<AssetBundle>? onFinished, Action<Exception>? onError, Action<float>? onProgress)
    {
        using var request = new HttpCall(url);
        request.Send();
        for (; !request.IsDone; onProgress?.Invoke(request.DownloadProgress)) yield return null;

        AssetBundle? bundle = null;
        var error = request.Error ?? AssetSourceBase.TryRead(() => Library.Open(request.Download!.Bytes, url[(url.LastIndexOf('/') + 1)..]), out bundle);
        if (error is null) onFinished?.Invoke(bundle!);
        else onError?.Invoke(new WebException($"OnlineAssetSource] Error: {error} at URL: {url}"));
    }
}
