/*
 * Brings the device's A/B tests in line with a given list in three steps that share
 * requiredDownloads. InitializeRemote creates the folder, loads the stored tests whose manifests
 * still match the host's, and notes the others in requiredDownloads. GetBytesToDownload fills in
 * their sizes, and DoDownloads fetches, checks, loads and stores them one by one, taking each
 * finished test out again. InitializeRemote has to be finished first, because the other two work
 * on what it has noted.
 */
using System.Collections;
using System.Globalization;
using Tessaro.Core;
using Tessaro.Engine;
using Background = System.Threading.Tasks.Task;

namespace Vantor;

/// <summary>Compares the tests on the device with those of the asset host, and downloads what is missing.</summary>
public sealed partial class ABTestManager : IMultiFileDownloadHandler
{
    public const string MANIFEST_EXTENSION = AssetBundleSave.MANIFEST_EXTENSION;
    public const string MANIFEST_HASH_PREFIX = "Hash: ";

    private const int HashLength = 32;

    /// <summary>With their sizes in bytes; 0 while a size isn't known.</summary>
    private readonly OrderedDictionary<ABTestArgs, long> requiredDownloads = [];
    /// <summary>
    /// The last of a chain of background writes. Each new one is hung onto it, so that bundles are
    /// written one after another, and Dispose waits for the chain before it closes the tests.
    /// </summary>
    private Background saving = Background.CompletedTask;
    /// <summary>
    /// True once all sizes are known. From then on GetBytesToDownload sends no requests and repeats
    /// the stored total.
    /// </summary>
    private bool gotHeaders;
    private long downloadedBytes;
    private long currentDownloadsBytes;

    public int requestRetries { get; set; } = 2;

    public float requestTimeout { get; set; } = 10;

    public float requestRetryDelay { get; set; } = 1;

    public bool isDownloading { get; private set; }

    /// <summary>
    /// Stays 0 until all sizes are known. It isn't lowered as downloads finish, so
    /// GetDownloadedBytes can be measured against it.
    /// </summary>
    public long cachedBytesToDownload { get; private set; }

    /// <summary>Loads those of the tests that are up to date on the device, and deletes all others from it.</summary>
    /// <param name="onComplete">Also called, after an error, when there is no connection; not after any other error.</param>
    public SequenceHandle InitializeRemote(IEnumerable<ABTestArgs> tests, Action? onComplete, Action<Exception>? onError)
    {
        return Start(Steps());

        IEnumerator Steps()
        {
            // Must come first: the check that follows reads and writes through the folder created
            // here.
            InitBasics();
            Exception? failure = null;
            if (ConnectionTester.isConnected)
                yield return VerifyLocalContents(tests, error => failure = error);
            else
                onError?.Invoke(new IOException("Connection not found"));

            // Assets are neither replaced nor changed by tests while this is false. Without a
            // connection failure stays null, so the tests that are already loaded take effect.
            initialized = failure is null;
            if (failure is null)
                onComplete?.Invoke();
            else
                onError?.Invoke(failure);
        }
    }

    public SequenceHandle GetBytesToDownload(Action<long> onHeaderComplete, Action<Exception>? onError = null)
    {
        return Start(Steps());

        IEnumerator Steps()
        {
            // Walks a copy, because the loop writes into the dictionary. Sizes found by an earlier
            // call that broke off aren't asked for again.
            foreach (var (test, _) in requiredDownloads.Where(download => !gotHeaders && download.Value == 0).ToList())
            {
                using var request = Request(test.url, "HEAD");
                yield return request.Send();

                var length = request.GetResponseHeader("Content-Length");
                if (HasFailed(request) || string.IsNullOrEmpty(length))
                {
                    const string NoLength = "[ABTestManager] No Content-Length header could be found";
                    onError?.Invoke(HasFailed(request) ? new TzoWebRequestException(request) : new(request, NoLength));
                    yield break;
                }

                // A length that can't be read stays 0, which counts as unknown and is asked for
                // again by the next call.
                requiredDownloads[test] = long.TryParse(length, CultureInfo.InvariantCulture, out var size) ? size : 0;
            }

            // The total is taken only when no size is missing: 3,000,000 and 2,000,000 give
            // 5,000,000, but 3,000,000 and 0 leave the total at 0.
            if (!gotHeaders && requiredDownloads.Count > 0 && !requiredDownloads.ContainsValue(0))
                (gotHeaders, cachedBytesToDownload) = (true, requiredDownloads.Values.Sum());
            onHeaderComplete(cachedBytesToDownload);
        }
    }

    /// <summary>
    /// Counts the bytes of bundles only, finished and running. Manifests are left out here as they
    /// are in the total.
    /// </summary>
    public long GetDownloadedBytes() => downloadedBytes + currentDownloadsBytes;

    /// <summary>Ends at the first error; what has come before it stays.</summary>
    public SequenceHandle DoDownloads(Action<Exception>? onError, IEnumerator? waitForDownloadConfirmation = null)
    {
        return Start(Steps());

        IEnumerator Steps()
        {
            isDownloading = true;
            // A copy of the keys, since Keep removes each finished test from the dictionary. A
            // test that fails stays in there, so another call tries it again.
            var tests = new Queue<ABTestArgs>(requiredDownloads.Keys);
            if (waitForDownloadConfirmation is not null)
                yield return waitForDownloadConfirmation;

            Exception? failure = null;
            while (failure is null && tests.TryDequeue(out var test))
                yield return Download(test, error => failure = error);

            (isDownloading, currentDownloadsBytes) = (false, 0);
            if (failure is not null)
                onError?.Invoke(failure);
        }
    }

    private static bool HasFailed(TzoWebRequest request) => request.isError || request.didTimeOut;

    private static SequenceHandle Fetch(TzoWebRequest request) => request.Send(createDownloadHandler: () => new DownloadBuffer());

    /// <summary>The hash of the bundle's file, then that of its types.</summary>
    private static List<string> HashesOf(string manifest) =>
        [
            .. manifest
                .Split('\n')
                .Select(line => line.TrimStart('\t', ' '))
                .Where(line => line.StartsWith(MANIFEST_HASH_PREFIX, StringComparison.Ordinal))
                .Select(line => string.Concat(line.Skip(MANIFEST_HASH_PREFIX.Length).Take(HashLength))),
        ];

    /// <summary>
    /// Reads the retry and timeout settings at this moment; changing them later doesn't affect a
    /// request already made.
    /// </summary>
    private TzoWebRequest Request(string url, string method = "GET") =>
        new(new TzoWebRequestParams(url, method, requestRetries, requestRetryDelay, requestTimeout));

    private IEnumerator VerifyLocalContents(IEnumerable<ABTestArgs> tests, Action<Exception> onError)
    {
        // Starts with all stored tests. Those confirmed below are struck out, and what is left at
        // the end is deleted.
        var outdated = folder.StoredNames.ToHashSet();
        foreach (var test in tests.Where(test => test.IsSafeToStore))
        {
            if (test.IsOver)
            {
                // Only takes the test off the list. Its files go in the last loop, as its name
                // stays among the outdated ones.
                folder.Unlist(test);
                continue;
            }

            if (folder.ReadManifest(test.FileName) is { } stored)
            {
                using var request = Request(test.url + MANIFEST_EXTENSION);
                yield return Fetch(request);
                if (HasFailed(request))
                {
                    onError(new TzoWebRequestException(request, "[ABTestManager] Failed to retrieve remote manifest file"));
                    // Leaves before the last loop, so a failed request deletes no stored files.
                    yield break;
                }

                // The same hashes must stand in the same order; other lines of the manifests may
                // differ.
                var isSame = HashesOf(stored).SequenceEqual(HashesOf(request.downloadHandler!.Text));
                if (isSame && TryAdd(test.FileName, () => File.ReadAllBytes(folder.PathOf(test.FileName))))
                {
                    // Writes the test's line anew, because its end time may have changed though
                    // the bundle hasn't.
                    folder.List(test);
                    outdated.Remove(test.FileName);
                    continue;
                }
            }

            // Reached when no manifest is stored, the hashes differ or the stored bundle can't be
            // loaded. In the last two cases the old files are deleted below, before the new ones
            // are fetched.
            requiredDownloads[test] = 0;
        }

        foreach (var name in outdated)
            folder.Delete(name);
    }

    private IEnumerator Download(ABTestArgs test, Action<Exception> onError)
    {
        using var bundle = Request(test.url);
        using var manifest = Request(test.url + MANIFEST_EXTENSION);
        // Starts the request without waiting for it and looks at it once a frame, so that the
        // progress moves while the bundle comes in.
        for (Fetch(bundle); !bundle.isDone; currentDownloadsBytes = (long)bundle.downloadedBytes)
            yield return null;

        if (!HasFailed(bundle))
            yield return Fetch(manifest);

        if (HasFailed(bundle) || HasFailed(manifest))
            onError(new TzoWebRequestException(HasFailed(bundle) ? bundle : manifest));
        else if (!Keep(test, bundle.downloadHandler!.Bytes, manifest.downloadHandler!.Text))
            onError(
                new InvalidDataException(
                    $"[ABTestManager] Downloaded byte[] from {test} failed to be converted into an AssetBundle"
                )
            );
    }

    /// <returns>False when the bytes are no bundle, or another one than the manifest describes.</returns>
    private bool Keep(ABTestArgs test, byte[] bytes, string manifest)
    {
        // Compares the bytes with the manifest's first hash. A manifest without a hash line gives
        // null, which equals nothing, so the bundle is refused.
        var isIntact = BundleHash.Of(bytes).Equals(HashesOf(manifest).FirstOrDefault(), StringComparison.OrdinalIgnoreCase);
        // Loading comes before saving, so bytes that can't be opened as a bundle never reach the
        // disk.
        if (!isIntact || !TryAdd(test.FileName, () => bytes))
            return false;

        (downloadedBytes, currentDownloadsBytes) = (downloadedBytes + bytes.Length, 0);
        requiredDownloads.Remove(test);
        var files = new AssetBundleSave(folder.PathOf(test.FileName), bytes, manifest);
        saving = saving.ContinueWith(_ => Save(files, test));
        folder.List(test);
        return true;
    }

    /// <summary>
    /// Runs in the background chain. A full disk or a forbidden folder is only logged, since the
    /// bundle is already loaded and can be used until the game ends.
    /// </summary>
    private static void Save(AssetBundleSave files, ABTestArgs test)
    {
        try
        {
            files.Save();
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[ABTestManager] {test} isn't kept for the next start: {problem.Message}");
        }
    }
}
