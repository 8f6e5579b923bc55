namespace Vantor;

/// <summary>An asset by its place: loaded when it is first asked for, and forgotten when nobody needs it.</summary>
public abstract class WeakReference<T>(string path) where T : class
{
    private T? _cachedAsset;

    public string path { get; } = path;

    public bool IsAssetPathAssigned => path.Length > 0;

    public bool IsAssetLoaded => _cachedAsset is not null;

    public T? asset => _cachedAsset ??= Find();

    public void Unload() => _cachedAsset = null;

    protected abstract T? Find();
}
