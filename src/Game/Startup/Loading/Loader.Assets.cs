using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>Gets the bundles that every player needs, and takes the game's configuration from them.</summary>
public sealed partial class Loader
{
    private const int RecordsInAFrame = 50;
    private const int TunesInAFrame = 2;

    private VantorConfig? loadedConfig;

    /// <summary>A game without screens has no bundles, and goes by the defaults.</summary>
    public VantorConfig vantorConfig => loadedConfig ??= new VantorConfig();

    private IAssetManager Assets => Resolve<IAssetManager>();

    private VantorAudioController Audio => (VantorAudioController)Resolve<IAudioController>();

    private void InitializeAssetManager(Action next)
    {
        HideSkinnedPreloader();
        ShippedAssets.UseSource(context.DownloadsAssets ? context.Addresses.Server : null);
        lifetime.OnEnd(Assets.UnloadAllBundles);
        lifetime.OnEnd(Stage.Get<ObjectPool>().Clear);

        // The asset host is asked only while it counts as reachable, and the polling may not have answered yet.
        if (context.DownloadsAssets && !ConnectionTester.isConnected)
            ConnectionTester.ForceConnectionTest(_ => Initialize());
        else
            Initialize();

        void Initialize() =>
            _ = new Task(
                Assets.Initialize(
                    next,
                    FailAssets("initialize", BackendResponseError.RuntimeException),
                    Settings.assetBundleVersion
                )
            );
    }

    private void DownloadAssets(Action next)
    {
        SetLoadingBar(null, "Getting update details...");
        var missing = Assets.GetBundlesRequiringDownload(ShippedAssets.IsGlobal);
        var downloads = Assets.CreateDownloadHandler(missing);
        var fail = FailAssets("download assets", BackendResponseError.NetworkError);
        var downloaded = 0;
        downloads.GetBytesToDownload(Ask, fail);

        void Ask(long bytes)
        {
            if (bytes < 1)
                Download();
            else
                AskForDownload(bytes, Download);
        }

        void Download()
        {
            ReportMilestone(VantorActionEvent.ASSET_DOWNLOAD_START);
            SetLoadingBar(null, "Updating...");
            var stall = new DownloadStallWatch(embedded!);
            fail = (_ => stall.End()) + fail;
            downloads.DoDownloads(stall.End + next, fail, stall.Report, null, CountFile);
        }

        void CountFile() =>
            SetLoadingBar(PROGRESS_GLOBAL_BUNDLES_DL_START, PROGRESS_GLOBAL_BUNDLES_DL_END, (float)++downloaded / missing.Length);
    }

    private void LoadAssetBundles(Action next)
    {
        ReportMilestone(VantorActionEvent.ASSET_DOWNLOAD_COMPLETE);
        SetLoadingBar(PROGRESS_GLOBAL_BUNDLES_LOAD_START, "Loading Bundles...");
        Pictures.IsInBackground = true; // those of the title, which covers the others, are all there by now
        Assets.LoadAllDownloadedBundles(
            next,
            FailAssets("load bundles", BackendResponseError.ClientError),
            part => SetLoadingBar(PROGRESS_GLOBAL_BUNDLES_LOAD_START, PROGRESS_GLOBAL_BUNDLES_LOAD_END, part),
            ShippedAssets.IsGlobal
        );
    }

    /// <summary>
    /// The next step needs every record of the bundles. Read in one frame, they would make the title stand still. Views that come
    /// from a server are read with them, since one of another version may have some that this game can't make.
    /// </summary>
    private void ReadRecords(Action next)
    {
        AssetKind[] kinds = context.DownloadsAssets ? [AssetKind.Record, AssetKind.Template] : [AssetKind.Record];
        var tunes = Library.Bundles.SelectMany(bundle => bundle.AssetNames.Where(IsTune).Select(name => (bundle, name)));
        var records = Library.Bundles.SelectMany(bundle => bundle.NamesOf(kinds).Select(name => (bundle, name))).ToArray();
        lifetime.Run(Read());

        static bool IsTune(string name) => name.EndsWith(".ogg", StringComparison.Ordinal);

        IEnumerator Read()
        {
            // Tunes are slow to open, and a single record names them all.
            foreach (var share in tunes.Chunk(TunesInAFrame).ToArray())
            {
                yield return null;
                foreach (var (bundle, name) in share)
                    bundle.Load<SoundClip>(name);
            }

            var fits = true;
            foreach (var share in records.Chunk(RecordsInAFrame))
            {
                yield return null;
                foreach (var (bundle, name) in share)
                    fits &= bundle.Load(name) is not null;
            }

            yield return null;
            if (context.DownloadsAssets && !fits)
                FailStart(BackendResponseError.RequiredUpdate, "The server is of another version than the game.");
            else
                next();
        }
    }

    private void LoadViewData(Action next)
    {
        var viewData = Resolve<ViewDataManager>();
        viewData.Load(Services.dataManager, Assets, null);
        lifetime.OnEnd(viewData.Cleanup);
        SetLoadingBar(PROGRESS_VIEW_DATA_MANAGER_LOADED);

        new EntitiesDataBase(Library.Bundles).Load(Services.dataManager, viewData);
        SetLoadingBar(PROGRESS_ENTITIES_DATABASE_LOADED);
        next();
    }

    private void LoadConfiguration(Action next)
    {
        GameTexts.Load(Library);
        Audio.InitAudioDataBase(Library.Require<VantorAudioDataBase>());
        Audio.Init();
        lifetime.OnEnd(Audio.Cleanup);
        loadedConfig = Library.Require<VantorConfig>();
        VantorConfig.InitializeFeatureGates(Services.dataManager.GetAllData<FeatureGateData>());
        next();
    }

    private Action<Exception> FailAssets(string what, BackendResponseError error) =>
        exception =>
        {
            Log.Error($"AssetManager failed to {what}: {exception.Message}");
            FailStart(error, exception.Message);
        };
}
