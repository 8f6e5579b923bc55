using Tessaro.Engine;

namespace Vantor;

/// <summary>What all authored view data share. Those with no values of their own are a class without a body.</summary>
public abstract class ViewDataTemplate : DataAsset, IViewData
{
    [Authored]
    private AssetReferencePrefab viewRef = null!;

    public AssetReferencePrefab GetAssetReference() => viewRef;
}
