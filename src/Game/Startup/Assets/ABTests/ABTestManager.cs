using System.Collections;
using System.Text;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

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
                Debug.LogError($"[ABTestManager] The test {test.Name} doesn't change {assetLoadPath}: {problem.Message}");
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
