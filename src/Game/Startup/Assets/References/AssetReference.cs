using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>An asset of the bundles: of one that is loaded for it if need be, or of whichever loaded one has it.</summary>
public abstract class AssetReference<T>(string path, string bundleToCheck = "", string guid = "") : WeakReference<T>(path, guid)
    where T : class
{
    private SequenceHandle? loading;
    private AssetLibrary? library;
    private int knownUnloads;

    /// <summary>The bundle that has the asset; empty where all loaded ones are searched.</summary>
    public string bundleToCheck { get; } = bundleToCheck;

    /// <summary>An asset goes with its bundle: a newer bundle may have taken its place.</summary>
    protected override T? _cachedAsset
    {
        get
        {
            if (base._cachedAsset is { } cached && knownUnloads != library!.UnloadCount)
                (base._cachedAsset, knownUnloads) = (library.Holds(cached) ? cached : null, library.UnloadCount);
            return base._cachedAsset;
        }
        set
        {
            base._cachedAsset = value;
            library = value is null ? null : Stage.Current.Get<AssetLibrary>();
            knownUnloads = library?.UnloadCount ?? 0;
        }
    }

    private static AssetManager Assets => AssetManager.Instance;

    /// <summary>Where the bundle must be loaded first, the asset may be there only some frames later.</summary>
    /// <exception cref="FileNotFoundException">The bundle isn't on the device.</exception>
    public override void Load()
    {
        if (IsAssetLoaded)
            return;

        if (bundleToCheck.Length == 0)
            _cachedAsset = Assets.GetAsset<T>(path);
        else
            LoadFromBundle();
    }

    protected override IEnumerator FindAsync()
    {
        var search =
            bundleToCheck.Length > 0
                ? LoadFromBundle()
                : Assets.GetAssetAsync<T>(path, found => _cachedAsset ??= found, Debug.LogException);
        return search.ToEnd();
    }

    private SequenceHandle LoadFromBundle()
    {
        if (loading is { IsRunning: true })
            return loading;
        if (!Assets.IsBundleDownloaded(bundleToCheck))
        {
            throw new FileNotFoundException(
                $"{bundleToCheck} could not be found in the downloaded bundles list during AssetReference<T>.Load"
            );
        }

        return loading = Assets.LoadBundle(bundleToCheck, Take, Debug.LogException);
    }

    private void Take() => _cachedAsset ??= Assets.GetAssetFromBundle<T>(bundleToCheck, path, Debug.LogException);
}
