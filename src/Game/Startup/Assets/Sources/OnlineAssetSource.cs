using System.Collections;
using System.Globalization;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Bundles of the asset host. They are kept on the device, so that only changed ones are downloaded, and the game goes
/// on with the last good ones when the host can't be reached.
/// </summary>
public class OnlineAssetSource : AssetSourceBase
{
    public const string LAST_VERSION_PREFS = "LastVersionDownloaded";

    public static readonly Version VERSION_ZERO = new(0, 0, 0);

    /// <summary>A host that takes longer to answer counts as out of reach.</summary>
    private const float MostSecondsForManifest = 10;

    /// <summary>Then a transfer is broken, though the network may not have noticed.</summary>
    private const float MostSecondsWithoutData = 30;

    private bool isFallback;

    /// <summary>The asset host's address, which ends in "/".</summary>
    public string prodAssetsEndpoint { get; init; } = "INVALID";

    /// <summary>Whether the game refuses to start with the manifest of another version than was announced.</summary>
    public bool versionChangeForcesUpdate { get; init; } = true;

    /// <summary>The asset version in use, by which the host's folder is named; empty until one is known.</summary>
    public string version { get; private set; } = "";

    /// <summary>The newest version that was announced to this device.</summary>
    public virtual string cachedAssetVersion
    {
        get => Preferences.GetString(VersionKey, VERSION_ZERO.ToString());
        set
        {
            Preferences.SetString(VersionKey, value);
            Preferences.Save(); // without it the kept bundles are of no use after a crash
        }
    }

    public virtual bool loadRemoteManifest => ConnectionTester.isConnected;

    public override string pathToBundles => $"{prodAssetsEndpoint}{BuildConfig.BUNDLE_FOLDER}/{BuildConfig.PLATFORM}/{version}/{name}/";

    private static Preferences Preferences => Stage.Current.Get<Preferences>();

    private static BundleCache Cache => Stage.Current.Get<BundleCache>();

    private string VersionKey => name + LAST_VERSION_PREFS;

    private string ManifestFile => Path.Combine(Stage.Current.Get<DataFolders>().Persistent, name + "Manifest.dat");

    /// <summary>
    /// The manifest before the newest one, as long as nothing was loaded by the newest: its bundles are still all here,
    /// whatever becomes of an update.
    /// </summary>
    private string LastGoodManifestFile => Path.ChangeExtension(ManifestFile, ".before.dat");

    public override void Initialize(string assetVersionOverride)
    {
        SetVersion(assetVersionOverride);
        manifest = null;
    }

    /// <exception cref="FormatException">That is no version.</exception>
    public virtual void SetVersion(string assetVersionOverride)
    {
        var announced = assetVersionOverride.Length == 0 ? VERSION_ZERO : ReadVersion(assetVersionOverride);
        if (announced > ReadVersion(cachedAssetVersion)) cachedAssetVersion = assetVersionOverride;
        if (ReadVersion(cachedAssetVersion) != VERSION_ZERO) version = cachedAssetVersion;
    }

    public override IReadOnlyList<string> GetLocallyAvailableBundles() =>
        [.. BundleNames.Where(bundle => Cache.Contains(CacheName(bundle), manifest!.GetHash(bundle)!))];

    public override IEnumerator LoadManifest(Action? onManifestLoaded, Action<Exception>? onError)
    {
        if (loadRemoteManifest || !File.Exists(ManifestFile)) yield return FetchManifest();

        var error = isReady ? null : ReadKeptManifest();
        if (error is null) onManifestLoaded?.Invoke();
        else onError?.Invoke(error);
    }

    public override IEnumerator LoadBundle(string bundleName, Action<AssetBundle>? onBundlesLoaded, Action<Exception>? onError, Action<float>? onProgress)
    {
        if (FindHash(bundleName, onError) is not { } hash) yield break;

        using var download = Cache.Get(CacheName(bundleName), hash, CreateBundleUrl(bundleName));
        yield return Finish(download, onProgress);

        AssetBundle? bundle = null;
        var error = download.Error ?? TryRead(() => download.Open(Library), out bundle);
        if (bundle is null)
        {
            onError?.Invoke(new FileLoadException($"OnlineAssetSource] Bundle: {bundleName} could not be loaded. Error: {error}"));
            yield break;
        }

        if (!isFallback) ForgetOlder(bundleName, hash);
        bundle.Name = bundleName;
        onBundlesLoaded?.Invoke(bundle);
    }

    public override IEnumerator DownloadBundle(string bundleName, Action<string>? onBundlesDownloaded, Action<Exception>? onError, Action<float>? onProgress)
    {
        if (FindHash(bundleName, onError) is not { } hash) yield break;

        using var download = Cache.Get(CacheName(bundleName), hash, CreateBundleUrl(bundleName));
        yield return Finish(download, onProgress);

        if (download.Error is null) onBundlesDownloaded?.Invoke(bundleName);
        else onError?.Invoke(new IOException($"OnlineAssetSource] Bundle: {bundleName} could not be downloaded. Error: {download.Error}"));
    }

    public override IEnumerator GetDownloadSize(string bundleName, Action<long> onComplete, Action<Exception> onError)
    {
        if (FindHash(bundleName, onError) is null) yield break;

        if (AssetManager.Instance.IsBundleDownloaded(bundleName))
        {
            onComplete(0);
            yield break;
        }

        using var request = new TzoWebRequest(new TzoWebRequestParams(CreateBundleUrl(bundleName), "HEAD", maxRetries: 2, secondsBetweenRetries: 0.5f, timeoutSeconds: 5));
        yield return request.Send();

        if (request.isError || request.didTimeOut) onError(new TzoWebRequestException(request));
        else onComplete(long.TryParse(request.GetResponseHeader("Content-Length"), NumberStyles.None, CultureInfo.InvariantCulture, out var size) ? size : 0);
    }

    public override void ClearCache()
    {
        Preferences.Delete(VersionKey);
        Cache.RemoveBelow(name);
        File.Delete(ManifestFile);
        File.Delete(LastGoodManifestFile);
    }

    private static Version ReadVersion(string text) =>
        Version.TryParse(text, out var version) ? version : throw new FormatException($"\"{text}\" is no asset version: write two to four whole numbers with dots between them.");

    private static IEnumerator Finish(BundleDownload download, Action<float>? onProgress)
    {
        var clock = Stage.Current.Clock;
        var (progress, movedAt) = (download.Progress, clock.UnscaledNow);
        while (!download.IsDone)
        {
            if (download.Progress != progress) (progress, movedAt) = (download.Progress, clock.UnscaledNow);
            if (clock.UnscaledNow - movedAt > MostSecondsWithoutData) download.Abort($"Nothing came for {MostSecondsWithoutData} s.");

            onProgress?.Invoke(progress);
            yield return null;
        }
    }

    private string CacheName(string bundleName) => $"{name}/{bundleName}";

    private void ForgetOlder(string bundleName, string hash)
    {
        Cache.RemoveOthers(CacheName(bundleName), hash);
        File.Delete(LastGoodManifestFile);
    }

    private IEnumerator FetchManifest()
    {
        using var request = new HttpCall(pathToManifest);
        request.Send();
        var clock = Stage.Current.Clock;
        for (var start = clock.UnscaledNow; !request.IsDone && clock.UnscaledNow - start < MostSecondsForManifest;) yield return null;

        if (!request.IsDone || request.Error is not null)
        {
            Debug.LogError($"[OnlineAssetSource] Url {pathToManifest} failed with error while attempting to download the manifest: {request.Error ?? "no answer"}");
            yield break;
        }

        var bytes = request.Download!.Bytes;
        if (TryRead(() => BundleManifest.Read(Library, bytes, name), out var fetched) is not null || fetched is null)
        {
            Debug.LogError($"[OnlineAssetSource] During an attempt to load the manifest, the endpoint {pathToManifest} did not return data of type {nameof(BundleManifest)}");
            yield break;
        }

        Keep(bytes);
        (manifest, isFallback) = (fetched, false);
        cachedAssetVersion = version;
    }

    private void Keep(byte[] fetched)
    {
        try
        {
            if (File.Exists(ManifestFile) && !File.Exists(LastGoodManifestFile) && !fetched.AsSpan().SequenceEqual(File.ReadAllBytes(ManifestFile)))
            {
                File.Move(ManifestFile, LastGoodManifestFile);
            }

            SafeFile.Write(ManifestFile, fetched);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Debug.LogWarning($"[OnlineAssetSource] The manifest can't be kept at {ManifestFile}: {exception.Message} Without the host the game won't find its bundles.");
        }
    }

    /// <returns>Why there is none.</returns>
    private Exception? ReadKeptManifest()
    {
        if (versionChangeForcesUpdate && cachedAssetVersion != version)
            return new AssetSourceException(this, $"[OnlineAssetSource] A force update was called, and no online assets could be reached at {pathToManifest}");

        if (!File.Exists(ManifestFile))
            return new FileNotFoundException($"[OnlineAssetSource] No local or online manifest could be found/reached at {ManifestFile} or {pathToManifest}");

        foreach (var file in new[] { LastGoodManifestFile, ManifestFile }.Where(File.Exists))
        {
            if (TryRead(() => BundleManifest.Read(Library, File.ReadAllBytes(file), name), out var kept) is not null || kept is null) continue;

            (manifest, isFallback) = (kept, file == LastGoodManifestFile);
            return null;
        }

        return new TypeLoadException($"[OnlineAssetSource] while grabbing the local manifest at {ManifestFile}, a type other than {nameof(BundleManifest)} was found");
    }
}
