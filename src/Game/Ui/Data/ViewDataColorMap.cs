using Tessaro.Engine;

namespace Vantor;

/// <summary>Interface colours that belong to content records, such as the colours of each rarity.</summary>
[Authored]
public sealed class ViewDataColorMap : DataAsset
{
    public const string ASSET_NAME = "ViewDataColorMap.asset";
    public const string CONFIG_PATH = "Assets/AssetBundles/_Global/CoreViewData/Utility/ViewDataColorMap.asset";

    [Authored("set")]
    private List<ColorMapSet> colorMapSets = [];

    public bool HasEntry(string id) => colorMapSets.Exists(set => set.id == id);

    /// <summary>Returns white if no colour is set.</summary>
    public Colour GetColorForId(string id, string feature) =>
        colorMapSets
            .Where(set => set.id == id)
            .SelectMany(set => set.items)
            .FirstOrDefault(item => item.feature == feature)
            ?.color
        ?? Colour.White;
}

[Authored]
public sealed class ColorMapSet
{
    [Authored]
    public string id { get; private set; } = null!;

    [Authored("colour")]
    public List<ColorMapSetItem> items { get; private set; } = [];
}

[Authored]
public sealed class ColorMapSetItem
{
    [Authored]
    public string feature { get; private set; } = null!;

    [Authored("value")]
    public Colour color { get; private set; }
}
