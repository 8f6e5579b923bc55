using System.Text;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Tests;

/// <summary>A run of the game that takes its bundles from an asset host.</summary>
internal sealed class AssetRun : IDisposable
{
    private const double Frame = 1 / 60.0;

    /// <param name="folder">where the player's device keeps its files from one run to the next</param>
    public AssetRun(string folder, TestHost host, params string[] sources)
    {
        Stage.Set(new DataFolders(folder));
        Stage.Set<HttpTransport>(host);
        Stage.Logged += entry => Log.Add(entry.Text);
        ConnectionTester.endpoints = [TestHost.Address + "up"];

        var data = sources
            .DefaultIfEmpty("Remote")
            .ToDictionary<string, AssetBundleGeneratorBase, AssetSourceBase>(
                name => new FolderBundleGenerator(name),
                name => new OnlineAssetSource { name = name, prodAssetsEndpoint = TestHost.Address }
            );
        Stage.Get<Resources>().Add("Sources", new AssetManagerData(data));
        Stage.Get<Resources>().Add(BuildConfig.DEFAULT_CONFIG_NAME, new BuildConfig("Sources"));
    }

    public Stage Stage { get; } = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public AssetManager Assets => AssetManager.Instance;

    public List<string> Log { get; } = [];

    /// <summary>As at each start and restart of the game.</summary>
    /// <returns>What went wrong, or null.</returns>
    public string? Start(string version)
    {
        Assets.UnloadAllBundles();
        TaskManager.Reset();
        ConnectionTester.ForceConnectionTest(_ => { });
        Wait(3);
        return Finish((done, fail) => TaskManager.CreateTask(Assets.Initialize(done, fail, version), persistent: false).Start());
    }

    /// <summary>Downloads and loads all that the manifests list.</summary>
    public string? Update() =>
        Finish((done, fail) => Assets.CreateDownloadHandler(Assets.GetBundlesReqiringDownload()).DoDownloads(done, fail))
        ?? Finish((done, fail) => Assets.LoadAllDownloadedBundles(done, fail));

    public string? StartAndUpdate(string version) => Start(version) ?? Update();

    public string? Load(string bundle) => Finish((done, fail) => Assets.LoadBundle(bundle, done, fail));

    /// <summary>Runs until one of the callbacks is called.</summary>
    public string? Finish(Action<Action, Action<Exception>> start)
    {
        var (isDone, error) = (false, (string?)null);
        start(() => isDone = true, exception => error = exception.Message);
        for (var frames = 0; !isDone && error is null; frames++)
        {
            Assert.True(frames < 6000, "It never ends.");
            Stage.Step(Frame);
        }

        return error;
    }

    public void Wait(double seconds)
    {
        for (var left = seconds; left > Frame / 2; left -= Frame)
            Stage.Step(Frame);
    }

    /// <summary>The text of an asset of <see cref="Bundle"/>, or null.</summary>
    public string? Read(string name) =>
        Assets.GetAsset<byte[]>(NameOf(name)) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    public static string NameOf(string name) => $"Assets/AssetBundles/_Global/{name}.txt";

    /// <summary>A bundle "global/name" that holds one text.</summary>
    public static (string Name, byte[] Bytes) Bundle(string name, string text) =>
        ($"global/{name}", TestBundle.Make((NameOf(name), text)));

    public void Dispose() => Stage.Dispose();
}
