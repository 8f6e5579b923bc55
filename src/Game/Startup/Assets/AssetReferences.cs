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
                : Assets.GetAssetAsync<T>(path, found => _cachedAsset ??= found, problem => Log.Exception(problem));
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

        return loading = Assets.LoadBundle(bundleToCheck, Take, problem => Log.Exception(problem));
    }

    private void Take() => _cachedAsset ??= Assets.GetAssetFromBundle<T>(bundleToCheck, path, problem => Log.Exception(problem));
}

public sealed class AssetReferenceAudioClip(string path = "", string bundleToCheck = "", string guid = "")
    : AssetReference<SoundClip>(path, bundleToCheck, guid);

public sealed class AssetReferenceConfigAsset(string path = "", string bundleToCheck = "", string guid = "")
    : AssetReference<DataAsset>(path, bundleToCheck, guid);

public sealed class AssetReferencePrefab(string path = "", string bundleToCheck = "", string guid = "")
    : AssetReference<ObjectTemplate>(path, bundleToCheck, guid);

public sealed class AssetReferencePrivacyDialogViewData(string path = "", string bundleToCheck = "", string guid = "")
    : AssetReference<PrivacyPolicyDialogData>(path, bundleToCheck, guid);

public sealed class AssetReferenceSprite(string path = "", string bundleToCheck = "", string guid = "")
    : AssetReference<Picture>(path, bundleToCheck, guid);

/// <summary>An asset that comes with the program itself.</summary>
public abstract class ResourcesReference<T>(string path, string guid = "") : WeakReference<T>(path, guid)
    where T : class
{
    public override void Load() => _cachedAsset ??= Stage.Current.Get<Resources>().Load<T>(path);

    protected override IEnumerator FindAsync()
    {
        Load();
        yield break;
    }
}

public sealed class ResourcesReferenceAnimationClip(string path = "") : ResourcesReference<Clip>(path);

public sealed class ResourcesReferenceAnimatorController(string path = "") : ResourcesReference<AnimatorController>(path);

public sealed class ResourcesReferenceAudioClip(string path = "") : ResourcesReference<SoundClip>(path);

public sealed class ResourcesReferencePrefab(string path = "") : ResourcesReference<ObjectTemplate>(path);

public sealed class ResourcesReferenceSprite(string path = "") : ResourcesReference<Picture>(path);

public sealed class ResourcesReferenceTexture2D(string path = "") : ResourcesReference<Texture>(path);

/// <summary>An asset by its place: loaded when it is first used, and released when it isn't needed any more.</summary>
public abstract class WeakReference<T>(string path, string guid)
    where T : class
{
    /// <summary>What the authoring tools know the asset by.</summary>
    public string guid { get; } = guid;

    public string path { get; } = path;

    public Type assetType => typeof(T);

    public bool isLoading { get; private set; }

    public bool IsAssetPathAssigned => path.Length > 0;

    public bool IsAssetLoaded => _cachedAsset is not null;

    /// <summary>Null as long as the asset isn't there.</summary>
    public T? asset
    {
        get
        {
            Load();
            return _cachedAsset;
        }
    }

    protected virtual T? _cachedAsset { get; set; }

    public abstract void Load();

    /// <param name="onAssetLoaded">called at the end, even if nothing was found</param>
    public SequenceHandle LoadAsync(Action<WeakReference<T>>? onAssetLoaded) =>
        TaskManager.CreateTask(LoadAsyncSequence(onAssetLoaded), persistent: false).Start();

    public IEnumerator LoadAsyncSequence(Action<WeakReference<T>>? onAssetLoaded)
    {
        if (!IsAssetLoaded)
        {
            isLoading = true;
            try
            {
                yield return FindAsync();
            }
            finally
            {
                isLoading = false;
            }
        }

        onAssetLoaded?.Invoke(this);
    }

    public virtual void Unload() => _cachedAsset = null;

    /// <summary>Sets the asset, if there is one.</summary>
    protected abstract IEnumerator FindAsync();
}
