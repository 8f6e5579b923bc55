using Tessaro.Engine;

namespace Vantor;

/// <summary>A background of story frames. It is authored with the views, not in a content file.</summary>
public sealed class PlotpointSceneData : IStaticData
{
    [Authored]
    private AssetReferencePrefab? _sceneAssetRef;

    /// <summary>The background, where it is written inside the record instead of being named.</summary>
    [Authored]
    private AssetReferencePrefab? viewRef;

    public PlotpointSceneData() { }

    /// <summary>An empty background with the id of the other.</summary>
    public PlotpointSceneData(PlotpointSceneData other) => id = other.id;

    public string id { get; private set; } = "";

    [Authored]
    public PlotpointSequenceFormat format { get; private set; } = PlotpointSequenceFormat.Scene;

    public AssetReferencePrefab sceneAssetRef => (_sceneAssetRef ?? viewRef)!;

    [Authored]
    public bool isActive { get; private set; } = true;

    public bool isContentSpecific => true;

    public ISavedData CreateSavedData() => throw new NotImplementedException("A background has no state.");

    public static PlotpointSceneData Create() => new() { id = NewId.Text() };
}
