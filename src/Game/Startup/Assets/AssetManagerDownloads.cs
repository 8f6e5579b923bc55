using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Some bundles that are downloaded one after another. Their sizes can be asked for first, so that the player can be told
/// how much there is to download, and how far it is.
/// </summary>
public sealed class AssetManagerDownloads : IMultiFileDownloadHandler
{
    private readonly string[] requiredDownloads;
    private readonly Action<string>? onBundleDownloaded;

    /// <summary>In bytes; 0 as long as it isn't known, and again for a bundle that is here.</summary>
    private readonly Dictionary<string, long> sizes;

    private bool gotHeaders;
    private long downloadedBytes;
    private long currentDownloadsBytes;

    /// <exception cref="ArgumentException">A bundle is named twice.</exception>
    public AssetManagerDownloads(string[] allRequiredBundles, Action<string>? onBundleDownloaded)
    {
        requiredDownloads = [.. allRequiredBundles];
        this.onBundleDownloaded = onBundleDownloaded;
        sizes = allRequiredBundles.ToDictionary(name => name, _ => 0L);
    }

    /// <summary>Stays true after a failure, as long as no other run has ended well.</summary>
    public bool isDownloading { get; private set; }

    public long cachedBytesToDownload { get; private set; }

    public long GetDownloadedBytes() => currentDownloadsBytes + downloadedBytes;

    public SequenceHandle GetBytesToDownload(Action<long> onSizeReceived, Action<Exception>? onError = null) =>
        TaskManager.CreateTask(AskSizes(onSizeReceived, onError), persistent: false).Start();

    public SequenceHandle DoDownloads(
        Action? onComplete = null,
        Action<Exception>? onError = null,
        IEnumerator? waitForDownloadConfirmation = null
    ) => DoDownloads(onComplete, onError, onProgress: null, waitForDownloadConfirmation, onFileDownloaded: null);

    /// <param name="onProgress">called with the number of bytes that have come, of all bundles together</param>
    /// <param name="waitForDownloadConfirmation">runs to its end before anything is downloaded</param>
    public SequenceHandle DoDownloads(
        Action? onComplete,
        Action<Exception>? onError,
        Action<long>? onProgress,
        IEnumerator? waitForDownloadConfirmation,
        Action? onFileDownloaded
    )
    {
        var download = Download(onComplete, onError, onProgress, waitForDownloadConfirmation, onFileDownloaded);
        return TaskManager.CreateTask(download, persistent: false).Start();
    }

    public void HandleDownloadProgress(string bundle, float percent, Action<long>? onProgress)
    {
        currentDownloadsBytes = (long)MathF.Round(sizes[bundle] * percent);
        onProgress?.Invoke(GetDownloadedBytes());
    }

    private IEnumerator AskSizes(Action<long> onSizeReceived, Action<Exception>? onError)
    {
        if (!gotHeaders && requiredDownloads.Length > 0)
        {
            var failed = false;
            foreach (var name in requiredDownloads.Where(name => sizes[name] == 0))
            {
                yield return AssetManager.Instance.GetBundleDownloadSize(name, size => sizes[name] = size, Fail).ToEnd();
                if (failed)
                    yield break;
            }

            gotHeaders = true;
            cachedBytesToDownload = sizes.Values.Sum();

            void Fail(Exception error)
            {
                failed = true;
                onError?.Invoke(error);
            }
        }

        onSizeReceived(cachedBytesToDownload);
    }

    private IEnumerator Download(
        Action? onComplete,
        Action<Exception>? onError,
        Action<long>? onProgress,
        IEnumerator? waitForDownloadConfirmation,
        Action? onFileDownloaded
    )
    {
        isDownloading = true;
        if (waitForDownloadConfirmation is not null)
            yield return waitForDownloadConfirmation;

        var failed = false;
        foreach (var name in requiredDownloads)
        {
            yield return AssetManager.Instance.DownloadBundle(name, () => Finish(name), Fail, Report).ToEnd();
            if (failed)
                yield break;

            void Report(float part) => HandleDownloadProgress(name, part, onProgress);
        }

        isDownloading = false;
        onComplete?.Invoke();

        void Finish(string name)
        {
            downloadedBytes += sizes[name];
            sizes[name] = currentDownloadsBytes = 0;
            onBundleDownloaded?.Invoke(name);
            onFileDownloaded?.Invoke();
        }

        void Fail(Exception error)
        {
            failed = true;
            onError?.Invoke(error);
        }
    }
}

/// <summary>A download of several files, as the dialog sees it that asks the player first.</summary>
public interface IMultiFileDownloadHandler
{
    long cachedBytesToDownload { get; }

    SequenceHandle GetBytesToDownload(Action<long> onHeaderComplete, Action<Exception>? onError = null);

    long GetDownloadedBytes();
}
