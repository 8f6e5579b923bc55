/*
 * Serves assets from bundles that are already open, either at once or as a sequence that reports
 * through callbacks. A request for a single asset first asks the A/B tests for a replacement, then
 * searches the bundles, and passes what it finds through Adapt, where a test may change its
 * values. Failures aren't thrown: the caller gets null and onError gets the exception. Lists of
 * assets and assets with their parts go past the A/B tests.
 */
using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Finds assets. Names are looked up in the bundles' indexes and nowhere else. Where no bundle is named, all that are
/// open count, in the order in which they were opened.
/// </summary>
public sealed partial class AssetManager
{
    /// <summary>
    /// Leaves out the unlisted bundles but keeps the order of the rest, which decides which of two
    /// assets with the same name is found.
    /// </summary>
    private IEnumerable<AssetBundle> SearchedBundles => Library.Bundles.Except(unlistedBundles.Values);

    /// <summary>
    /// A bundle that isn't loaded gives an empty array, not null, besides the call of onError.
    /// </summary>
    public string[] GetAllAssetNames(string bundleName, Action<Exception>? onError = null)
    {
        if (loadedBundles.TryGetValue(bundleName, out var bundle))
            return [.. bundle.AssetNames];

        onError?.Invoke(
            new NullReferenceException(
                $"[AssetManager] Attempted to get asset names of a bundle: {bundleName} that is not loaded"
            )
        );
        return [];
    }

    /// <summary>
    /// Looks at names only. An asset found here may still be of another type than a later GetAsset
    /// asks for, and A/B tests aren't considered.
    /// </summary>
    public bool HasAsset(string assetName) =>
        !string.IsNullOrEmpty(assetName) && SearchedBundles.Any(bundle => bundle.Contains(assetName));

    public bool HasAsset(string bundleName, string assetName) =>
        !string.IsNullOrEmpty(assetName) && loadedBundles.TryGetValue(bundleName, out var bundle) && bundle.Contains(assetName);

    public object? GetAsset(string assetName, Action<Exception>? onError = null) => GetAsset<object>(assetName, onError);

    public M? GetAsset<M>(string assetName, Action<Exception>? onError = null)
        where M : class
    {
        if (IsBlank(assetName, onError))
            return null;
        // Stands before the check for open bundles, so a test's replacement is returned even when
        // none is open yet.
        if (abTestService?.LoadFromABTest<M>(assetName) is { } other)
            return other;
        if (IsTooEarly(onError))
            return null;

        foreach (var bundle in SearchedBundles)
        {
            // A bundle that gives nothing of type M is passed over and the next one is tried.
            if (bundle.Load<M>(assetName) is { } found)
                return Adapt(found, assetName);
        }

        return Fail<M>(onError, new KeyNotFoundException($"[AssetManager]{assetName} could not be found in any loaded bundles"));
    }

    public SequenceHandle GetAssetAsync<M>(string assetName, Action<M>? onComplete, Action<Exception>? onError = null)
        where M : class
    {
        return Start(Find(assetName, Search, onComplete, onError));

        // Tries only the first bundle that contains the name, unlike GetAsset, which goes on to
        // the next when the load gives null.
        M? Search() =>
            IsTooEarly(onError)
                ? null
                : SearchedBundles.FirstOrDefault(bundle => bundle.Contains(assetName))?.Load<M>(assetName)
                    ?? Fail<M>(
                        onError,
                        new KeyNotFoundException($"[AssetManager]{assetName}could not be found in any loaded bundles")
                    );
    }

    /// <summary>
    /// Null means that it was too early; when no asset has the type, the list is empty.
    /// </summary>
    public List<M>? GetAssets<M>(Action<Exception>? onError = null)
        where M : class => IsTooEarly(onError) ? null : [.. SearchedBundles.SelectMany(bundle => bundle.LoadAll<M>())];

    public SequenceHandle GetAssetsAsync<M>(Action<List<M>>? onComplete, Action<Exception>? onError = null)
        where M : class
    {
        return Start(Collect());

        IEnumerator Collect()
        {
            var found = GetAssets<M>(onError)
                ?? Fail<List<M>>(
                    onError,
                    new KeyNotFoundException(
                        $"[AssetManager] assets of type {typeof(M).FullName} could not be found in any loaded bundles"
                    )
                );
            // An empty list counts as found and is handed over.
            if (found is not null)
                onComplete?.Invoke(found);
            // Makes Collect an iterator, so that its body runs as a step of the sequence and not
            // when it is called.
            yield break;
        }
    }

    public object? GetAssetFromBundle(string bundleName, string assetName, Action<Exception>? onError = null) =>
        GetAssetFromBundle<object>(bundleName, assetName, onError);

    public M? GetAssetFromBundle<M>(string bundleName, string assetName, Action<Exception>? onError = null)
        where M : class
    {
        if (IsBlank(assetName, onError))
            return null;
        // A replacement is returned whether or not the named bundle is loaded.
        if (abTestService?.LoadFromABTest<M>(assetName) is { } other)
            return other;
        if (FindLoaded(bundleName, assetName, onError) is not { } bundle)
            return null;

        return bundle.Load<M>(assetName) is { } found
            ? Adapt(found, assetName)
            : Fail<M>(onError, new KeyNotFoundException($"[AssetManager] Bundle {bundleName} could not find: {assetName}"));
    }

    public SequenceHandle GetAssetFromBundleAsync<M>(
        string bundleName,
        string assetName,
        Action<M>? onComplete,
        Action<Exception>? onError = null
    )
        where M : class
    {
        return Start(Find(assetName, Search, onComplete, onError));

        // A missing bundle is reported by FindLoaded, a missing asset here. The latter is a
        // TypeLoadException, where GetAssetFromBundle reports a KeyNotFoundException.
        M? Search() =>
            FindLoaded(bundleName, assetName, onError) is not { } bundle
                ? null
                : bundle.Load<M>(assetName)
                    ?? Fail<M>(
                        onError,
                        new TypeLoadException(
                            $"[AssetManager] An attempt to get asset: {assetName} from a bundle {bundleName} "
                                + $"was made but no asset of the same type {typeof(M).Name} was found"
                        )
                    );
    }

    /// <summary>
    /// Null only when the bundle isn't loaded. The name isn't checked for being blank.
    /// </summary>
    public M[]? GetAssetWithSubAssetsFromBundle<M>(string bundleName, string assetName, Action<Exception>? onError = null)
        where M : class =>
        FindLoaded(bundleName, assetName, onError) is { } bundle ? [.. bundle.LoadWithParts<M>(assetName)] : null;

    /// <summary>For an asset that was found in another way than through this manager.</summary>
    /// <returns>What an A/B test makes of it.</returns>
    internal M ApplyABTests<M>(M asset, string assetName)
        where M : class => abTestService?.LoadFromABTest<M>(assetName) ?? Adapt(asset, assetName);

    /// <summary>
    /// Has already told onError when it returns true, so the caller only has to stop.
    /// </summary>
    private static bool IsBlank(string? assetName, Action<Exception>? onError)
    {
        if (!string.IsNullOrEmpty(assetName))
            return false;

        onError?.Invoke(new KeyNotFoundException("[AssetManager] assetName was blank"));
        return true;
    }

    /// <summary>
    /// Returns null so that a report can stand on the right of ?? or in a conditional expression.
    /// </summary>
    private static M? Fail<M>(Action<Exception>? onError, Exception error)
        where M : class
    {
        onError?.Invoke(error);
        return null;
    }

    /// <summary>
    /// One open bundle is enough, even before assetSources is set; Library may be filled without
    /// it.
    /// </summary>
    private bool IsTooEarly(Action<Exception>? onError)
    {
        if (assetSources is not null || Library.Bundles.Count > 0)
            return false;

        onError?.Invoke(new Exception("[AssetManager] Asset Manager Not Initialized"));
        return true;
    }

    private AssetBundle? FindLoaded(string bundleName, string assetName, Action<Exception>? onError) =>
        loadedBundles.GetValueOrDefault(bundleName)
        ?? Fail<AssetBundle>(
            onError,
            new KeyNotFoundException(
                $"[AssetManager] An attempt to get asset: {assetName} from a bundle {bundleName} "
                    + "was made while the bundle was not loaded"
            )
        );

    /// <param name="search">Reports to the caller itself what it doesn't find.</param>
    private IEnumerator Find<M>(string assetName, Func<M?> search, Action<M>? onComplete, Action<Exception>? onError)
        where M : class
    {
        if (IsBlank(assetName, onError))
            yield break;

        M? found = null;
        // Waits for the test's answer, which arrives through the callback; found must be settled
        // before the next line reads it.
        if (abTestService is { } tests)
            yield return tests.LoadFromABTestAsync<M>(assetName, other => found = other);
        // Runs only when no test has a replacement, so a replaced asset that is missing from the
        // bundles causes no error.
        found ??= search();
        // A replacement passes through Adapt as well. ABTestManager leaves it as it is, because it
        // changes values only where the asset isn't replaced.
        if (found is not null)
            onComplete?.Invoke(Adapt(found, assetName));
    }

    private M Adapt<M>(M asset, string assetName)
        where M : class
    {
        // Changes the object itself and ignores whether anything was applied, so the caller gets
        // the same instance either way.
        abTestService?.ApplyJSONDiff(asset, assetName);
        return asset;
    }
}
