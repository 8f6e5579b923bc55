/*
 * Holds the manager's state and makes it ready for use. Initialize reads the AssetManagerData,
 * takes its sources, unloads the bundles of an earlier run, gives each source the version and has
 * LoadManifests work through them one at a time; a manifest that succeeds adds its present bundles
 * to downloadedBundles. The first failure goes to onError and ends the run without onComplete.
 * Tasks started with a group key are stopped by the matching Kill method. AssetManagerData and its
 * checklist tell which source delivers each generator's bundles.
 */
using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <inheritdoc cref="IAssetManager"/>
public sealed partial class AssetManager : IAssetManager
{
    public const string INIT_POOL_KEY = "AssetManager_Init";
    public const string DOWNLOAD_POOL_KEY = "AssetManager_Download";
    public const string LOAD_POOL_KEY = "AssetManager_Load";

    /// <summary>In the order in which they were found on the device.</summary>
    private readonly List<string> downloadedBundles = [];

    private readonly Dictionary<string, AssetBundle> loadedBundles = [];
    /// <summary>
    /// Null until Initialize has found its data; the look-ups treat that as having no sources.
    /// </summary>
    private AssetSourceBase[]? assetSources;
    private IABTestService? abTestService;

    /// <summary>The one of this run; a restart of the game keeps it.</summary>
    public static AssetManager Instance => Stage.Current.Get<AssetManager>();

    /// <summary>
    /// Also true for an empty array, as All holds where there is nothing to check.
    /// </summary>
    public bool isReady => assetSources is not null && assetSources.All(source => source.isReady);

    private static AssetLibrary Library => Stage.Current.Get<AssetLibrary>();

    private IEnumerable<OnlineAssetSource> OnlineSources => (assetSources ?? []).OfType<OnlineAssetSource>();

    public void SetABTestService(IABTestService service)
    {
        if (abTestService is not null)
            throw new InvalidOperationException("[AssetManager] Cannot set ABTestService Twice.");

        abTestService = service;
    }

    public IEnumerator Initialize(Action? onComplete = null, Action<Exception>? onError = null, string assetVersionOverride = "")
    {
        if (FindData(onError) is not { } data)
            yield break;

        // Generators may share a source: three of them with two sources between them give two
        // entries, so none is set up twice.
        assetSources = [.. data.checklist.dictionary.Values.Distinct()];
        ForgetBundles();
        if (!SetVersion(assetVersionOverride, onError))
            yield break;

        yield return LoadManifests(onComplete, onError).ToEnd();
    }

    /// <summary>
    /// Can be called again after a failure: sources that are ready are skipped, so it goes on with
    /// those still lacking.
    /// </summary>
    public SequenceHandle LoadManifests(Action? onComplete = null, Action<Exception>? onError = null) =>
        Start(LoadEachManifest(onComplete, onError), INIT_POOL_KEY);

    /// <summary>
    /// Stops the manifest loading only; the steps of Initialize run in whatever task its caller
    /// uses.
    /// </summary>
    public void KillInitializationTask() => TaskManager.StopAllTasksInGroup(INIT_POOL_KEY);

    public void KillDownloadTasks() => TaskManager.StopAllTasksInGroup(DOWNLOAD_POOL_KEY);

    public void KillLoadTasks() => TaskManager.StopAllTasksInGroup(LOAD_POOL_KEY);

    private static SequenceHandle Start(IEnumerator steps) => TaskManager.CreateTask(steps, persistent: false).Start();

    private static SequenceHandle Start(IEnumerator steps, string group) =>
        TaskManager.CreateTask(steps, group, persistent: false).Start();

    private static AssetManagerData? FindData(Action<Exception>? onError)
    {
        var data = AssetManagerData.Of(Stage.Current.Get<Resources>().Load<BuildConfig>(BuildConfig.CONFIG_NAME));
        if (data is null)
            onError?.Invoke(new NullReferenceException("[AssetManager] AssetManagerData file could not be found"));
        return data;
    }

    /// <summary>A bundle that stayed loaded would keep its new version from being loaded.</summary>
    private void ForgetBundles()
    {
        foreach (var bundle in loadedBundles.Values)
            bundle.Unload(destroyAssets: true);
        loadedBundles.Clear();
        // AddPresent fills it again as the manifests come in.
        downloadedBundles.Clear();
    }

    private bool SetVersion(string version, Action<Exception>? onError)
    {
        try
        {
            // Needs assetSources to be set. The first exception ends the loop, so the sources
            // before that one already have the new version and the later ones don't.
            foreach (var source in assetSources!)
                source.Initialize(version);
            return true;
        }
        catch (Exception exception)
        {
            onError?.Invoke(exception);
            return false;
        }
    }

    private IEnumerator LoadEachManifest(Action? onComplete, Action<Exception>? onError)
    {
        if (FindData(onError) is not { } data)
            yield break;

        foreach (var source in assetSources ?? [])
        {
            if (source.isReady)
                continue;

            // One flag for each source; Fail sets it during the wait below. What earlier sources
            // added to downloadedBundles stays there.
            var failed = false;
            yield return source.LoadManifest(() => AddPresent(source, data), Fail);
            if (failed)
                yield break;

            void Fail(Exception error)
            {
                failed = true;
                onError?.Invoke(error);
            }
        }

        // Reached without any loading if there are no sources or all are ready.
        onComplete?.Invoke();
    }

    private void AddPresent(AssetSourceBase source, AssetManagerData data)
    {
        // A local source's bundles are read from the checklist, through its enabled generators;
        // other sources are asked what they have on the device.
        var present = source is LocalAssetSource ? data.GetBundlesOf(source) : source.GetLocallyAvailableBundles();
        foreach (var name in present)
            AddDownloaded(name);
    }

    private void AddDownloaded(string name)
    {
        // The same name can come twice: DownloadOnce records it, and a handler from
        // CreateDownloadHandler then reports it again.
        if (!downloadedBundles.Contains(name))
            downloadedBundles.Add(name);
    }
}

/// <summary>
/// Which bundles the game has and where each comes from. The program adds it to the <see cref="Resources"/> at the start.
/// </summary>
public sealed class AssetManagerData(AssetSourceChecklist checklist)
{
    public AssetSourceChecklist checklist { get; } = checklist;

    public IReadOnlyCollection<AssetBundleGeneratorBase> generators => checklist.dictionary.Keys;

    public IReadOnlyCollection<AssetSourceBase> sources => [.. checklist.dictionary.Values.Distinct()];

    /// <summary>The data that a build's configuration names, or null.</summary>
    public static AssetManagerData? Of(BuildConfig? config) =>
        config is null ? null : Stage.Current.Get<Resources>().Load<AssetManagerData>(config.AssetManagerDataPath);

    /// <summary>What the generators make whose bundles this source delivers.</summary>
    public IEnumerable<string> GetBundlesOf(AssetSourceBase source) =>
        generators
            .Where(generator => generator.isEnabled && IsGeneratorActiveInSource(source, generator))
            .SelectMany(generator => generator.bundleList);

    /// <summary>
    /// False has two cases: another source delivers the bundles, or the checklist lacks the
    /// generator, which is also logged. GetBundlesOf asks only about the checklist's own keys, so
    /// it doesn't cause the log.
    /// </summary>
    public bool IsGeneratorActiveInSource(AssetSourceBase source, AssetBundleGeneratorBase generator)
    {
        if (checklist.dictionary.TryGetValue(generator, out var active))
            return active == source;

        Log.Error($"{nameof(AssetManagerData)} doesn't know a generator that was asked for with the source {source}.");
        return false;
    }
}

/// <summary>The source that delivers the bundles of each generator.</summary>
public sealed class AssetSourceChecklist : ArraySerializedDictionary<AssetBundleGeneratorBase, AssetSourceBase>
{
    public static implicit operator Dictionary<AssetBundleGeneratorBase, AssetSourceBase>(AssetSourceChecklist checklist) =>
        checklist.dictionary;

    public static implicit operator AssetSourceChecklist(Dictionary<AssetBundleGeneratorBase, AssetSourceBase> dictionary) =>
        new() { dictionary = dictionary };
}

/// <summary>Some bundles that are made together. The game only needs their names.</summary>
public abstract class AssetBundleGeneratorBase
{
    /// <summary>If false, the game does without these bundles.</summary>
    public bool isEnabled { get; set; } = true;

    /// <summary>
    /// For a local source these names reach downloadedBundles unchanged, where DownloadOnce looks
    /// for a lower-case name, so one with capitals wouldn't be found.
    /// </summary>
    public abstract IReadOnlyList<string> bundleList { get; }
}
