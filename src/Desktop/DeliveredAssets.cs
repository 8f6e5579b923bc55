/*
 * Fills the stage's AssetLibrary with bundles that lie beside the program or come from a server.
 * Open and Fetch both lead to Load, which registers the source, initializes the AssetManager and
 * then, callback by callback, downloads and loads the global bundles. Open throws if its own
 * assets fail, while Fetch reports through onReady and turns to those same assets when the
 * server's fail.
 */
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Desktop;

/// <summary>The game's views, pictures and sounds: those that were built with the program, or those of a server.</summary>
public static class DeliveredAssets
{
    private const string Folder = "Remote";
    private const string Data = "AssetManagerData";

    /// <summary>Loads what lies beside the program, unless this run has its assets already.</summary>
    /// <exception cref="InvalidDataException">They are missing or damaged.</exception>
    public static AssetLibrary Open(Stage stage)
    {
        if (!stage.Get<AssetManager>().isReady)
            OpenOwn(stage);
        return stage.Get<AssetLibrary>();
    }

    /// <summary>
    /// Downloads what a server has anew. Where it can't be reached, the game shows what it got there earlier, or else what
    /// it came with.
    /// </summary>
    public static void Fetch(Stage stage, BackendManager server, Action onReady)
    {
        var address = server.serviceBaseUrl;
        var settings = stage.Get<GameSettings>();
        ConnectionTester.endpoints = new ServiceAddresses(address).Probes;
        // The test's result is ignored: the settings are asked for either way, and a failed call
        // goes on in DoWithoutVersion.
        ConnectionTester.ForceConnectionTest(_ =>
            server.MakeServiceCallAsync("service/getGameSettings", null, TakeVersion, DoWithoutVersion)
        );

        void TakeVersion(JsonElement reply)
        {
            if (settings.Read(reply, server, DoWithoutVersion))
                Update(settings.assetBundleVersion);
        }

        void DoWithoutVersion(BackendResponseError error, string message)
        {
            Log.Warning($"{address} doesn't tell its newest assets: {message}");
            Update(version: "");
        }

        void Update(string version)
        {
            var source = new OnlineAssetSource { name = Folder, prodAssetsEndpoint = address };
            Load(stage, source, version, onReady, TakeOwn);
        }

        void TakeOwn(Exception error)
        {
            Log.Warning($"The assets of {address} aren't to be had, so the game shows those that it came with. {error.Message}");
            // Throws if the program's own assets fail too, and onReady isn't called then.
            OpenOwn(stage);
            onReady();
        }
    }

    private static void OpenOwn(Stage stage)
    {
        Exception? failure = null;
        // Load hands errors to the callback, which keeps the last one. The check below sees only
        // what was reported before Load returned, so a local load has to finish within this call.
        Load(stage, new LocalAssetSource { name = Folder }, version: "", () => { }, error => failure = error);
        if (failure is null)
            return;

        throw new InvalidDataException(
            $"The game's own views can't be opened. Install or build it again. {failure.Message}",
            failure
        );
    }

    private static void Load(Stage stage, AssetSourceBase source, string version, Action onReady, Action<Exception> onError)
    {
        GameAssets.Register(stage.Get<AssetLibrary>());
        var sources = new Dictionary<AssetBundleGeneratorBase, AssetSourceBase>
        {
            [new FolderBundleGenerator(source.pathToBundles)] = source,
        };
        stage.Get<Resources>().Add(Data, new AssetManagerData(sources));
        // The config carries the key under which the sources were just added, so both lines must
        // use the same one.
        stage.Get<Resources>().Add(BuildConfig.CONFIG_NAME, new BuildConfig(Data));

        var assets = stage.Get<AssetManager>();
        TaskManager.CreateTask(assets.Initialize(Download, onError, version), persistent: false).Start();

        void Download()
        {
            var missing = assets.GetBundlesRequiringDownload(IsGlobal);
            assets.CreateDownloadHandler(missing).DoDownloads(LoadBundles, onError);
        }

        void LoadBundles() => assets.LoadAllDownloadedBundles(onReady, onError, onProgress: null, IsGlobal);

        // Filters the download as well as the load, so that both cover the same bundles. The
        // comparison is ordinal and doesn't depend on the device's language.
        static bool IsGlobal(string bundle) => bundle.StartsWith(AssetBundleUtilities.GLOBAL_KEY, StringComparison.Ordinal);
    }
}
