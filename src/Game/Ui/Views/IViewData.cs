namespace Vantor;

/// <summary>Names a view's template and holds its settings. It is read once and shared by all views made from it.</summary>
public interface IViewData
{
    AssetReferencePrefab GetAssetReference();
}
