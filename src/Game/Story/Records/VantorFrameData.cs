namespace Vantor;

/// <summary>One picture of a story scene: a background, actors, a speech bubble, and what happens on it.</summary>
[GuidReferenceable(typeof(VantorFrameData))]
public sealed class VantorFrameData : IVantorStaticData
{
    public VantorFrameData() { }

    public VantorFrameData(
        string id,
        string sceneId,
        bool isTVFormat,
        AssetReferencePlotpointAction[] plotpointActionRefs,
        VantorSpeechBubbleData speechBubbleData,
        VantorActorData[] actorDataAssets
    )
    {
        this.id = id;
        this.sceneId = sceneId;
        this.isTVFormat = isTVFormat;
        this.plotpointActionRefs = plotpointActionRefs;
        this.speechBubbleData = speechBubbleData;
        this.actorDataAssets = actorDataAssets;
        speechBubbleData.OverrideTextLocId(id + ".text");
    }

    public string id { get; set; } = "";

    public string dataName => id;

    public string? assetName => id;

    public bool isContentSpecific => true;

    public bool isTVFormat { get; set; }

    /// <summary>The background, a <see cref="PlotpointSceneData"/>. Empty for none.</summary>
    public string sceneId { get; set; } = "";

    public AssetReferencePlotpointAction[] plotpointActionRefs { get; set; } = [];

    public VantorSpeechBubbleData speechBubbleData { get; set; } = new();

    public VantorActorData[] actorDataAssets { get; set; } = [];

    public ISavedData CreateSavedData() => throw new NotImplementedException("A story frame has no state.");
}
