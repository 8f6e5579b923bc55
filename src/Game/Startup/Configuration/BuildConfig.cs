using Tessaro.Engine;

namespace Vantor;

/// <summary>Where a build finds its bundles. Comes with the program; another one can be named before the assets load.</summary>
[Authored]
public sealed class BuildConfig : DataAsset
{
    /// <summary>What bundles, servers and stores call the platform, also where the game runs on a desktop.</summary>
    public const string PLATFORM = "Android";

    public const string ENVIRONMENT = "PROD";
    public const string BUNDLE_FOLDER = "AssetBundles";
    public const string DEFAULT_CONFIG_NAME = "BuildConfig";

    public BuildConfig() { }

    public BuildConfig(string assetManagerDataPath) => AssetManagerDataPath = assetManagerDataPath;

    public static string CONFIG_NAME => Stage.Current.Get<Choice>().Name;

    [Authored]
    public string AssetManagerDataPath { get; private set; } = "";

    [Authored]
    public string AssetManagerDataPathDev { get; private set; } = "";

    public static void SetConfigName(string newConfigName) =>
        Stage.Current.Get<Choice>().Name = newConfigName.Length > 0 ? newConfigName : DEFAULT_CONFIG_NAME;

    private sealed class Choice
    {
        public string Name { get; set; } = DEFAULT_CONFIG_NAME;
    }
}
