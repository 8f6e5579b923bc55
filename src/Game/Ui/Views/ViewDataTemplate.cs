using Tessaro.Engine;

namespace Vantor;

/// <summary>The base of all authored view data. If a view has no settings, its data class needs no body.</summary>
public abstract class ViewDataTemplate : DataAsset, IViewData
{
    [Authored]
    private AssetReferencePrefab viewRef = null!;

    public AssetReferencePrefab GetAssetReference() => viewRef;
}
