using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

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
