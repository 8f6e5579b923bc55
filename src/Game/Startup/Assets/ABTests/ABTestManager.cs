using System.Collections;
using System.Text;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>What an A/B test does to an asset.</summary>
public enum DiffType
{
    /// <summary>Nothing.</summary>
    INVALID = 0,

    /// <summary>Replaces it.</summary>
    FILE = 1,

    /// <summary>Changes some of its values.</summary>
    JSON = 2,
}

/// <summary>
/// Lets bundles of A/B tests replace assets, or change their values by a file "NAME.diff" with JSON in it. The game runs no
/// test at present: one begins with a call of <see cref="InitializeLocal"/> or <see cref="InitializeRemote"/>.
/// </summary>
public sealed partial class ABTestManager : IABTestService, IDisposable
{
    public const string DELTA_EXTENSION = ".diff";

    private readonly List<ABTestBundle> abTests = [];
    private ABTestFolder folder = null!;

    public static ABTestManager instance => Stage.Current.Get<ABTestManager>();

    public bool initialized { get; private set; }

    /// <summary>Loads the tests that are on the device, and deletes those that are over.</summary>
    public SequenceHandle InitializeLocal(Action? onComplete)
    {
        return Start(Steps());

        IEnumerator Steps()
        {
            InitBasics();
            foreach (var test in folder.ReadList())
            {
                if (test.IsOver)
                    folder.Delete(test.FileName);
                else
                    yield return LoadFile(folder.PathOf(test.FileName));
            }

            initialized = true;
            onComplete?.Invoke();
        }
    }

    /// <summary>A file that can't be loaded is skipped.</summary>
    public SequenceHandle LoadLocalAB(string path) => Start(LoadFile(path));

    public DiffType GetABTestDiffType(string asset) =>
        abTests.Find(test => test.Has(asset) || test.Has(asset + DELTA_EXTENSION)) switch
        {
            null => DiffType.INVALID,
            var test => test.Has(asset) ? DiffType.FILE : DiffType.JSON,
        };

    public T? LoadFromABTest<T>(string asset)
        where T : class =>
        initialized && GetABTestDiffType(asset) == DiffType.FILE ? abTests.First(test => test.Has(asset)).Load<T>(asset) : null;

    public IEnumerator LoadFromABTestAsync<T>(string asset, Action<T?> onComplete)
        where T : class
    {
        onComplete(LoadFromABTest<T>(asset));
        yield break;
    }

    public bool ApplyJSONDiff(object original, string assetLoadPath)
    {
        if (!initialized || GetABTestDiffType(assetLoadPath) != DiffType.JSON)
            return false;

        var isApplied = false;
        foreach (var test in abTests)
        {
            if (test.Load<byte[]>(assetLoadPath + DELTA_EXTENSION) is not { } json)
                continue;

            try
            {
                JsonOverlay.Apply(original, Encoding.UTF8.GetString(json));
                isApplied = true;
            }
            catch (JsonException problem)
            {
                Log.Error($"[ABTestManager] The test {test.Name} doesn't change {assetLoadPath}: {problem.Message}");
            }
        }

        return isApplied;
    }

    /// <summary>One bundle in each frame.</summary>
    public IEnumerator LoadAllAssets()
    {
        foreach (var test in abTests.ToArray())
        {
            test.LoadAll();
            yield return null;
        }
    }

    public IEnumerator LoadAllAssetsAsync() => LoadAllAssets();

    public void Dispose()
    {
        saving.Wait();
        abTests.ForEach(test => test.Dispose());
    }

    private static SequenceHandle Start(IEnumerator steps) => TaskManager.CreateTask(steps, persistent: false).Start();

    private void InitBasics()
    {
        AssetManager.Instance.SetABTestService(this);
        folder = new ABTestFolder();
    }

    private IEnumerator LoadFile(string path)
    {
        yield return null;
        TryAdd(Path.GetFileName(path), () => File.ReadAllBytes(path));
    }

    private bool TryAdd(string name, Func<byte[]> read)
    {
        if (abTests.Exists(test => test.Name == name))
            return true;

        AssetSourceBase.TryRead(() => new ABTestBundle(read(), name), out var bundle);
        if (bundle is not null)
            abTests.Add(bundle);
        return bundle is not null;
    }
}

/// <summary>Gives some players other assets than the rest, to compare how they like them.</summary>
public interface IABTestService
{
    /// <summary>What comes in place of an asset, or null.</summary>
    T? LoadFromABTest<T>(string asset)
        where T : class;

    IEnumerator LoadFromABTestAsync<T>(string asset, Action<T?> onComplete)
        where T : class;

    /// <summary>Changes some values of a loaded asset.</summary>
    bool ApplyJSONDiff(object original, string assetLoadPath);
}

/// <summary>
/// The loaded bundle of one A/B test. It has a library of its own, or the game would find two assets of each name; so it
/// must bring along all pictures and looks that its views use.
/// </summary>
internal sealed class ABTestBundle : IDisposable
{
    private readonly AssetLibrary library = new();
    private readonly Dictionary<string, string> assetsByFileName = new(StringComparer.OrdinalIgnoreCase);
    private readonly AssetBundle bundle;

    /// <exception cref="InvalidDataException">The bytes are no bundle.</exception>
    public ABTestBundle(byte[] bytes, string name)
    {
        GameAssets.Register(library);
        bundle = library.Open(bytes, name);
        foreach (var asset in bundle.AssetNames)
            assetsByFileName.TryAdd(Path.GetFileName(asset), asset);
    }

    public string Name => bundle.Name;

    /// <summary>Only the asset's file name counts, in whatever case.</summary>
    public bool Has(string asset) => assetsByFileName.ContainsKey(Path.GetFileName(asset));

    public T? Load<T>(string asset)
        where T : class
    {
        library.Texts = Stage.Current.Get<AssetLibrary>().Texts;
        return assetsByFileName.TryGetValue(Path.GetFileName(asset), out var name) ? bundle.Load<T>(name) : null;
    }

    public void LoadAll()
    {
        foreach (var asset in assetsByFileName.Keys)
            Load<object>(asset);
    }

    public void Dispose() => library.Dispose();
}
