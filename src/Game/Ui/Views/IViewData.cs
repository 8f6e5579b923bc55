namespace Vantor;

/// <summary>Names a view and holds what it is shown with. Read once and shared by all views made of it.</summary>
public interface IViewData
{
    AssetReferencePrefab GetAssetReference();
}
