using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Desktop;

/// <summary>The views, pictures and sounds that were built with the program.</summary>
public static class DeliveredAssets
{
    private const string Data = "AssetManagerData";
    private const string Folder = "Remote";

    /// <summary>Loads them all, unless this run has them already.</summary>
    /// <exception cref="InvalidDataException">They are missing or damaged.</exception>
    public static AssetLibrary Open(Stage stage)
    {
        var library = stage.Get<AssetLibrary>();
        var assets = stage.Get<AssetManager>();
        if (assets.isReady) return library;

        GameAssets.Register(library);
        var source = new LocalAssetSource { name = Folder };
        stage.Get<Resources>().Add(Data, new AssetManagerData(new Dictionary<AssetBundleGeneratorBase, AssetSourceBase> { [new FolderBundleGenerator(source.pathToBundles)] = source }));
        stage.Get<Resources>().Add(BuildConfig.CONFIG_NAME, new BuildConfig(Data));

        Exception? failure = null;
        TaskManager.CreateTask(assets.Initialize(() => assets.LoadAllDownloadedBundles(onError: Fail), Fail), persistent: false).Start();
        return failure is null ? library : throw new InvalidDataException($"The game's views can't be opened: {failure.Message} Build or install it again.", failure);

        void Fail(Exception error) => failure = error;
    }
}
