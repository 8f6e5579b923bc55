/*
 * Looks assets up in the current stage's AssetLibrary, which is fetched anew at each use; a miss
 * loads nothing.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The assets of the bundles that this stage has open.</summary>
public sealed class LoadedAssets : IAssetManager
{
    private static AssetLibrary Library => Stage.Current.Get<AssetLibrary>();

    public bool HasAsset(string assetName) => Library.Bundles.Any(bundle => bundle.Contains(assetName));

    public M? GetAsset<M>(string assetName, Action<Exception>? onError = null) where M : class
    {
        var found = Library.Find<M>(assetName);
        // The error comes before the null, so a caller without onError sees only the null.
        if (found is null) onError?.Invoke(new KeyNotFoundException($"{assetName} is in no loaded bundle."));
        return found;
    }
}
