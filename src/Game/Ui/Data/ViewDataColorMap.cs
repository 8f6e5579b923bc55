using Tessaro.Engine;

namespace Vantor;

/// <summary>Colours of the interface that belong to records of the content: those of each rarity.</summary>
[Authored]
public sealed class ViewDataColorMap : DataAsset
{
    public const string ASSET_NAME = "ViewDataColorMap.asset";
    public const string CONFIG_PATH = "Assets/AssetBundles/_Global/CoreViewData/Utility/ViewDataColorMap.asset";

    [Authored("set")]
    private List<ColorMapSet> colorMapSets = [];

    public bool HasEntry(string id) => colorMapSets.Exists(set => set.id == id);

    /// <summary>White where there is none.</summary>
    public Colour GetColorForId(string id, string feature) =>
        colorMapSets
            .Where(set => set.id == id)
            .SelectMany(set => set.items)
            .FirstOrDefault(item => item.feature == feature)
            ?.color
        ?? Colour.White;
}
