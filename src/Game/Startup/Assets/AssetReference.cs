using Tessaro.Engine;

namespace Vantor;

/// <summary>An asset of the loaded bundles.</summary>
public abstract class AssetReference<T>(string path) : WeakReference<T>(path) where T : class
{
    protected override T? Find() => IsAssetPathAssigned ? Stage.Current.Get<AssetLibrary>().Find<T>(path) : null;
}
