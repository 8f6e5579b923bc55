using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Tells the asset manager where the game's bundles are: beside the program, or at an asset host.</summary>
public static class ShippedAssets
{
    private const string Folder = "Remote";

    /// <summary>Loads the bundles and texts beside the program at once, to show views without a game around them.</summary>
    /// <exception cref="InvalidDataException">They are missing or damaged.</exception>
    public static AssetLibrary Open(Stage stage)
    {
        var assets = stage.Get<AssetManager>();
        if (assets.isReady)
            return stage.Get<AssetLibrary>();

        Exception? failure = null;
        UseSource(assetHost: null);
        _ = new Task(assets.Initialize(() => assets.LoadAllDownloadedBundles(null, Fail, null, IsGlobal), Fail));
        if (failure is not null)
            throw new InvalidDataException($"The game's own views can't be opened. Build it again. {failure.Message}", failure);

        GameTexts.Load(stage.Get<AssetLibrary>());
        return stage.Get<AssetLibrary>();

        void Fail(Exception error) => failure = error;
    }

    /// <param name="assetHost">Null takes the bundles that came with the program.</param>
    public static void UseSource(string? assetHost)
    {
        var stage = Stage.Current;
        if (stage.Get<Resources>().Load<BuildConfig>(BuildConfig.CONFIG_NAME) is null)
            GameAssets.Register(stage.Get<AssetLibrary>());

        AssetSourceBase source = assetHost is null
            ? new LocalAssetSource { name = Folder }
            : new OnlineAssetSource { name = Folder, prodAssetsEndpoint = assetHost };
        var sources = new Dictionary<AssetBundleGeneratorBase, AssetSourceBase>
        {
            [new VantorFolderBundleGenerator(source.pathToBundles)] = source,
            [new CharacterBundleGenerator()] = source,
            [new VantorEventFolderBundleGenerator(source.pathToBundles)] = source,
        };
        var build = BuiltInConfiguration.Current.Build;
        stage.Get<Resources>().Add(build.AssetManagerDataPath, new AssetManagerData(sources));
        stage.Get<Resources>().Add(BuildConfig.CONFIG_NAME, build);
    }

    /// <summary>Whether every start needs this bundle. An event's bundle is loaded only for its players.</summary>
    public static bool IsGlobal(string bundle) => bundle.StartsWith(AssetBundleUtilities.GLOBAL_KEY, StringComparison.Ordinal);
}

/// <summary>The bundles of a folder that every start needs, except the characters.</summary>
public class VantorFolderBundleGenerator(string folder) : FolderBundleGenerator(folder)
{
    public sealed override IReadOnlyList<string> bundleList => [.. base.bundleList.Where(Makes)];

    protected virtual bool Makes(string bundle) => ShippedAssets.IsGlobal(bundle) && bundle != CharacterBundleGenerator.Bundle;
}

/// <summary>The bundle with the pictures of all characters.</summary>
public sealed class CharacterBundleGenerator : AssetBundleGeneratorBase
{
    public const string Bundle = $"{AssetBundleUtilities.GLOBAL_KEY}/{AssetBundleUtilities.CHARACTER_KEY}";

    public override IReadOnlyList<string> bundleList => [Bundle];
}

/// <summary>The bundles of a folder that belong to events.</summary>
public sealed class VantorEventFolderBundleGenerator(string folder) : VantorFolderBundleGenerator(folder)
{
    protected override bool Makes(string bundle) => !ShippedAssets.IsGlobal(bundle);
}

/// <summary>The bundles that lie in a folder beside its manifest, which has the folder's name.</summary>
public class FolderBundleGenerator(string folder) : AssetBundleGeneratorBase
{
    public override IReadOnlyList<string> bundleList =>
        !Directory.Exists(folder)
            ? []
            :
            [
                .. Directory
                    .EnumerateFiles(folder, "*", SearchOption.AllDirectories)
                    .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
                    .Where(name => name != Path.GetFileName(Path.TrimEndingDirectorySeparator(folder)))
                    .Order(StringComparer.Ordinal),
            ];
}
