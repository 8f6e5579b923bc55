/*
 * Downloads and loads the pre-show bundles of the listed events, then ends the request for the
 * list. FetchPreShowArt learns the size and starts the download; the loaded looks are then added
 * to the view data manager, where PreShowViewData.Of finds them. Success and failure both finish
 * in EndRequest, which picks the event to raise by hasArt.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>Fetches the small bundle with which each listed event announces itself.</summary>
public sealed partial class EventManager
{
    public const string PRESHOW_ASSET_NAME = "PreShowViewData";
    public const string PRESHOW_BUNDLE_SUFFIX = "preshow";

    /// <summary>
    /// The bundles named by the latest fetch; the filter in HandlePreShowAssetsDownloaded loads no
    /// others.
    /// </summary>
    private string[] preShowBundleNames = [];

    /// <summary>
    /// Only the bundle name is lowered, while the asset path keeps the id's case: the id Fair_A
    /// gives the bundle fair_a/preshow.
    /// </summary>
    private static string PreShowBundleOf(string contentId) => $"{contentId.ToLowerInvariant()}/{PRESHOW_BUNDLE_SUFFIX}";

    private void FetchPreShowArt()
    {
        preShowBundleNames = [.. _activeEventDatas.Keys.Select(PreShowBundleOf)];
        var downloads = services.assetManager.CreateDownloadHandler(preShowBundleNames);
        var fail = WhileLoaded<Exception>(HandlePreShowAssetsDownloadFailed);
        var done = WhileLoaded(HandlePreShowAssetsDownloaded);
        downloads.GetBytesToDownload(Download, fail);

        void Download(long size) =>
            downloads.DoDownloads(done, fail, WhileLoaded<long>(bytes => Report(bytes, size)), null, null);

        // The divisor is at least 1, so a size of 0 is no division by zero. For example, 50 of 200
        // bytes reports 0.25.
        void Report(long bytes, long size) => onPreshowDownloadProgress?.Invoke((float)bytes / Math.Max(size, 1));
    }

    private void HandlePreShowAssetsDownloaded() =>
        services.assetManager.LoadAllDownloadedBundles(
            WhileLoaded(HandlePreShowAssetsLoaded),
            WhileLoaded<Exception>(HandlePreShowAssetsLoadFailed),
            null,
            bundle => preShowBundleNames.Contains(bundle) && !services.assetManager.IsBundleLoaded(bundle)
        );

    private void HandlePreShowAssetsLoaded()
    {
        var views = services.viewDataManager;
        // The list is fetched again at intervals, so events whose look is already present are
        // skipped and not appended twice.
        foreach (
            var contentId in _activeEventDatas.Keys.Where(id => views.Get<PreShowViewData>(look => look.contentId == id) is null)
        )
        {
            var name = $"Assets/AssetBundles/{contentId}/PreShow/{contentId}_{PRESHOW_ASSET_NAME}.asset";
            if (
                services.assetManager.GetAssetFromBundle<PreShowViewData>(PreShowBundleOf(contentId), name, ReportMissingLook) is
                { } look
            )
                views.Append<PreShowViewData>(look);
        }

        // Reached even if a look was missing from its bundle; that event then gets the plain
        // colours of PreShowViewData.Of.
        EndRequest(hasArt: true);
    }

    /// <summary>An error, not an exception, which would end the game at every start while the event is listed.</summary>
    private static void ReportMissingLook(Exception exception) =>
        Log.Error($"[EventManager] An event is announced in plain colours: {exception.Message}");

    private void HandlePreShowAssetsDownloadFailed(Exception exception) => HandleMissingArt("download", exception);

    private void HandlePreShowAssetsLoadFailed(Exception exception) => HandleMissingArt("load", exception);

    private void HandleMissingArt(string step, Exception exception)
    {
        Log.Error($"[EventManager] AssetManager failed to {step} assets: {exception.Message}");
        EndRequest(hasArt: false);
    }

    /// <summary>A download can outlast a restart, and must not report to the next start.</summary>
    private Action WhileLoaded(Action handler)
    {
        // Captured now because Load puts a new lifetime in the field. Reading the field inside the
        // callback would test the next start's lifetime, not the one that asked.
        var asked = lifetime;
        return () =>
        {
            if (!asked.HasEnded)
                handler();
        };
    }

    private Action<T> WhileLoaded<T>(Action<T> handler)
    {
        var asked = lifetime;
        return value =>
        {
            if (!asked.HasEnded)
                handler(value);
        };
    }
}
