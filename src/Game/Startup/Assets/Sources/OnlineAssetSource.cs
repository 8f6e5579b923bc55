/*
 * Fetches a manifest and bundles from the asset host and keeps both on the device. Initialize
 * settles the version and drops the manifest; LoadManifest must come next, because the bundle
 * methods take each hash from it. The manifest comes from the host or, failing that, from
 * KeptManifests. LoadBundle gets its bundle through the BundleCache, and the first one that opens
 * under the newest manifest lets the older manifest go. The announced version lives in the
 * Preferences, so it outlasts the run.
 */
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

    /// <summary>
    /// Stands for "no version known": SetVersion doesn't take it over as the version in use.
    /// </summary>
    public static readonly Version VERSION_ZERO = new(0, 0, 0);

    /// <summary>A host that takes longer to answer counts as out of reach.</summary>
    private const float MostSecondsForManifest = 10;

    /// <summary>Then a transfer is broken, though the network may not have noticed.</summary>
    private const float MostSecondsWithoutData = 30;

    /// <summary>
    /// Made at first use, because its path needs the source's name, which is set only after
    /// construction, and the current stage.
    /// </summary>
    private KeptManifests? kept;

    /// <summary>The asset host's address, which ends in "/".</summary>
    public string prodAssetsEndpoint { get; init; } = "INVALID";

    /// <summary>The hosts of the test environments, for tools that upload bundles. The game never asks them.</summary>
    public string devAssetsEndpoint { get; init; } = "INVALID";

    public string stageAssetsEndpoint { get; init; } = "INVALID";

    /// <summary>Whether the game refuses to start with the manifest of another version than was announced.</summary>
    public bool versionChangeForcesUpdate { get; init; } = true;

    /// <summary>The asset version in use, by which the host's folder is named; empty until one is known.</summary>
    public string version { get; private set; } = "";

    /// <summary>The newest version that was announced to this device; 0.0.0 where none can be read.</summary>
    public virtual string cachedAssetVersion
    {
        // Text that can't be parsed, such as an empty string, reads as "0.0.0", so ReadVersion can
        // take the result without throwing.
        get =>
            Preferences.GetString(VersionKey) is var stored && Version.TryParse(stored, out _) ? stored : VERSION_ZERO.ToString();
        set
        {
            Preferences.SetString(VersionKey, value);
            Preferences.Save(); // without it the kept bundles are of no use after a crash
        }
    }

    /// <summary>
    /// Decides whether LoadManifest asks the host even though a manifest is kept.
    /// </summary>
    public virtual bool loadRemoteManifest => ConnectionTester.isConnected;

    public override string pathToBundles => FolderOf(version);

    private static Preferences Preferences => Stage.Current.Get<Preferences>();

    private static BundleCache Cache => Stage.Current.Get<BundleCache>();

    private string VersionKey => name + LAST_VERSION_PREFS;

    private string ManifestFile => Path.Combine(Stage.Current.Get<DataFolders>().Persistent, name + "Manifest.dat");

    private KeptManifests Kept => kept ??= new KeptManifests(ManifestFile);

    /// <summary>
    /// If SetVersion throws, the former manifest stays. Otherwise the source isn't ready until
    /// LoadManifest has run.
    /// </summary>
    public override void Initialize(string assetVersionOverride)
    {
        SetVersion(assetVersionOverride);
        manifest = null;
    }

    /// <exception cref="FormatException">That is no version.</exception>
    public virtual void SetVersion(string assetVersionOverride)
    {
        // Versions are compared by number, not as text: with "1.2.0" stored, "1.10.0" is newer and
        // replaces it, while "1.1.0" changes nothing and 1.2.0 stays in use.
        var announced = assetVersionOverride.Length == 0 ? VERSION_ZERO : ReadVersion(assetVersionOverride);
        if (announced > ReadVersion(cachedAssetVersion))
            cachedAssetVersion = assetVersionOverride;
        // With nothing announced yet, the version keeps its value, at first empty, instead of
        // becoming "0.0.0".
        if (ReadVersion(cachedAssetVersion) != VERSION_ZERO)
            version = cachedAssetVersion;
    }

    /// <summary>
    /// The hash is part of the question, so an outdated copy of a changed bundle doesn't count.
    /// Without a manifest there are no names, and the manifest isn't touched.
    /// </summary>
    public override IReadOnlyList<string> GetLocallyAvailableBundles() =>
        [.. BundleNames.Where(bundle => Cache.Contains(CacheName(bundle), manifest!.GetHash(bundle)!))];

    public override IEnumerator LoadManifest(Action? onManifestLoaded, Action<Exception>? onError)
    {
        // Offline, a kept manifest saves the wait for the host. With none kept, the host is tried
        // anyway, as nothing else could help.
        if (loadRemoteManifest || !Kept.HasAny)
            yield return FetchManifest();

        // FetchManifest only logs its failures; a missing manifest is the sign to fall back. One
        // left from an earlier load would hide such a failure, which is why Initialize clears it.
        var error = isReady ? null : TakeKeptManifest();
        if (error is null)
            onManifestLoaded?.Invoke();
        else
            onError?.Invoke(error);
    }

    public override IEnumerator LoadBundle(
        string bundleName,
        Action<AssetBundle>? onBundlesLoaded,
        Action<Exception>? onError,
        Action<float>? onProgress
    )
    {
        if (FindHash(bundleName, onError) is not { } hash)
            yield break;

        yield return null; // of several bundles each has its own frame, so that the loading bar keeps moving
        // Disposed when the sequence ends, so the bundle has to be opened before that.
        using var download = Cache.Get(CacheName(bundleName), hash, CreateBundleUrl(bundleName));
        yield return Finish(download, onProgress);

        AssetBundle? bundle = null;
        // Opening is tried only if the download had no error. The check for null below therefore
        // covers a failed transfer as well as an unreadable bundle.
        var error = download.Error ?? TryRead(() => download.Open(Library), out bundle);
        if (bundle is null)
        {
            onError?.Invoke(
                new FileLoadException($"OnlineAssetSource] Bundle: {bundleName} could not be loaded. Error: {error}")
            );
            yield break;
        }

        // True only under the newest manifest. Under the one before, other copies of the bundle
        // must stay, since the newest manifest may still need them.
        if (Kept.Confirm())
            Cache.RemoveOthers(CacheName(bundleName), hash);
        bundle.Name = bundleName;
        onBundlesLoaded?.Invoke(bundle);
    }

    /// <summary>
    /// Opens nothing and doesn't confirm the manifest, so the older manifest and its bundles stay
    /// until a bundle has really been loaded.
    /// </summary>
    public override IEnumerator DownloadBundle(
        string bundleName,
        Action<string>? onBundlesDownloaded,
        Action<Exception>? onError,
        Action<float>? onProgress
    )
    {
        if (FindHash(bundleName, onError) is not { } hash)
            yield break;

        using var download = Cache.Get(CacheName(bundleName), hash, CreateBundleUrl(bundleName));
        yield return Finish(download, onProgress);

        if (download.Error is not { } error)
            onBundlesDownloaded?.Invoke(bundleName);
        else
            onError?.Invoke(new IOException($"OnlineAssetSource] Bundle: {bundleName} could not be downloaded. Error: {error}"));
    }

    public override IEnumerator GetDownloadSize(string bundleName, Action<long> onComplete, Action<Exception> onError)
    {
        if (FindHash(bundleName, onError) is null)
            yield break;

        // Bundles on the device need no request and count as 0 bytes.
        if (AssetManager.Instance.IsBundleDownloaded(bundleName))
        {
            onComplete(0);
            yield break;
        }

        // HEAD brings the headers without the bundle itself.
        var question = new TzoWebRequestParams(
            CreateBundleUrl(bundleName),
            "HEAD",
            maxRetries: 2,
            secondsBetweenRetries: 0.5f,
            timeoutSeconds: 5
        );
        using var request = new TzoWebRequest(question);
        yield return request.Send();

        var length = request.GetResponseHeader("Content-Length");
        if (request.isError || request.didTimeOut)
            onError(new TzoWebRequestException(request));
        else
            onComplete(long.TryParse(length, NumberStyles.None, CultureInfo.InvariantCulture, out var size) ? size : 0);
    }

    /// <summary>
    /// Version, bundles and manifests go together, since each is of use only with the others. The
    /// manifest and version in memory stay until they are set anew.
    /// </summary>
    public override void ClearCache()
    {
        Preferences.Delete(VersionKey);
        Cache.RemoveBelow(name);
        Kept.Clear();
    }

    /// <summary>
    /// Nothing is put between the endpoint and the folder, so the endpoint must bring its own "/".
    /// The result ends in one, so that a bundle's name can be appended.
    /// </summary>
    protected string FolderOf(string version) =>
        $"{prodAssetsEndpoint}{BuildConfig.BUNDLE_FOLDER}/{BuildConfig.PLATFORM}/{version}/{name}/";

    /// <summary>
    /// "1.2" is accepted and "3" is not. A part left out counts as lower than 0, so 1.2 is older
    /// than 1.2.0.
    /// </summary>
    protected static Version ReadVersion(string text) =>
        Version.TryParse(text, out var version)
            ? version
            : throw new FormatException(
                $"\"{text}\" is no asset version: write two to four whole numbers with dots between them."
            );

    /// <summary>
    /// Waits for the download and gives up on one that stands still. The time runs from the last
    /// change in progress, not from the start: stuck at 0.4 since second 12, it is aborted after
    /// second 42, while a slow one that keeps moving goes on. A download that is done already takes
    /// no frame and reports no progress.
    /// </summary>
    private static IEnumerator Finish(BundleDownload download, Action<float>? onProgress)
    {
        var clock = Stage.Current.Clock;
        var (progress, movedAt) = (download.Progress, clock.UnscaledNow);
        while (!download.IsDone)
        {
            if (download.Progress != progress)
                (progress, movedAt) = (download.Progress, clock.UnscaledNow);
            if (clock.UnscaledNow - movedAt > MostSecondsWithoutData)
                download.Abort($"Nothing came for {MostSecondsWithoutData} s.");

            onProgress?.Invoke(progress);
            yield return null;
        }
    }

    /// <summary>
    /// ClearCache removes everything below the source's name, so this prefix has to match it.
    /// </summary>
    private string CacheName(string bundleName) => $"{name}/{bundleName}";

    private IEnumerator FetchManifest()
    {
        using var request = new HttpCall(pathToManifest);
        request.Send();
        var (clock, sentAt) = (Stage.Current.Clock, Stage.Current.Clock.UnscaledNow);
        while (!request.IsDone && clock.UnscaledNow - sentAt < MostSecondsForManifest)
            yield return null;

        // Being done is checked first, so an answer that comes just at the limit still counts.
        var error = request.IsDone ? request.Error : $"no answer within {MostSecondsForManifest} s";
        if (error is not null)
        {
            Log.Error(
                $"[OnlineAssetSource] Url {pathToManifest} failed with error while attempting to download the manifest: {error}"
            );
            yield break;
        }

        // Null for a damaged answer, which sends LoadManifest to the kept manifest.
        manifest = ReadManifest(() => request.Download!.Bytes);
        if (!isReady)
        {
            Log.Error(
                $"[OnlineAssetSource] During an attempt to load the manifest, the endpoint {pathToManifest} "
                    + $"did not return data of type {nameof(BundleManifest)}"
            );
            yield break;
        }

        // Kept only after it could be read, so a damaged answer doesn't push out a good manifest.
        Kept.Add(request.Download!.Bytes);
        if (version.Length > 0)
            cachedAssetVersion = version;
    }

    /// <returns>Why there is none.</returns>
    private Exception? TakeKeptManifest()
    {
        // SetVersion leaves both equal once a version is known, so the kept manifest can be used.
        // With none known, "0.0.0" differs from the empty version, and the flag refuses it.
        if (versionChangeForcesUpdate && cachedAssetVersion != version)
        {
            return new AssetSourceException(
                this,
                $"[OnlineAssetSource] A force update was called, and no online assets could be reached at {pathToManifest}"
            );
        }

        if (!Kept.HasAny)
        {
            return new FileNotFoundException(
                $"[OnlineAssetSource] No local or online manifest could be found/reached at {ManifestFile} or {pathToManifest}"
            );
        }

        // Find tries the manifest before the newest first. It exists only while no bundle was
        // loaded by the newest, whose bundles may not be here yet.
        manifest = Kept.Find(file => ReadManifest(() => File.ReadAllBytes(file)));
        return isReady
            ? null
            : new TypeLoadException(
                $"[OnlineAssetSource] while grabbing the local manifest at {ManifestFile}, "
                    + "a type other than BundleManifest was found"
            );
    }

    /// <summary>
    /// Takes a function instead of the bytes, so that a file that can't be read is caught by
    /// TryRead too. The reason is dropped; null is all the caller learns.
    /// </summary>
    private BundleManifest? ReadManifest(Func<byte[]> bytes)
    {
        TryRead(() => BundleManifest.Read(Library, bytes(), name), out var read);
        return read;
    }
}

/// <summary>What went wrong with one of the places that bundles come from.</summary>
public sealed class AssetSourceException(AssetSourceBase source, string? message = null, Exception? inner = null)
    : Exception(message, inner)
{
    /// <summary>
    /// Lets whoever handles the error tell which source failed; TakeKeptManifest passes itself.
    /// </summary>
    public AssetSourceBase source { get; } = source;
}
