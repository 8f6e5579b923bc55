using Tessaro.Engine;

namespace Vantor;

/// <summary>A background of story frames. It is authored with the views, not in a content file.</summary>
public sealed class PlotpointSceneData : IStaticData
{
    [Authored]
    private PlotpointSequenceFormat _format = PlotpointSequenceFormat.Scene;

    [Authored]
    private AssetReferencePrefab? _sceneAssetRef;

    /// <summary>The background, where it is written inside the record instead of being named.</summary>
    [Authored]
    private AssetReferencePrefab? viewRef;

    [Authored]
    private bool _isActive = true;

    public PlotpointSceneData() { }

    /// <summary>An empty background with the id of the other.</summary>
    public PlotpointSceneData(PlotpointSceneData other) => id = other.id;

    public string id { get; private set; } = "";

    public PlotpointSequenceFormat format => _format;

    public AssetReferencePrefab sceneAssetRef => (_sceneAssetRef ?? viewRef)!;

    public bool isActive => _isActive;

    public bool isContentSpecific => true;

    public ISavedData CreateSavedData() => throw new NotImplementedException("A background has no state.");

    public static PlotpointSceneData Create() => new() { id = NewId.Text() };
}
