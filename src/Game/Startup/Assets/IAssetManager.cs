namespace Vantor;

/// <summary>Finds assets by their whole names in the loaded bundles.</summary>
public interface IAssetManager
{
    bool HasAsset(string assetName);

    M? GetAsset<M>(string assetName, Action<Exception>? onError = null) where M : class;
}
