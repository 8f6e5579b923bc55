using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>One picture of a story scene: a background, actors, a speech bubble, and what happens on it.</summary>
[GuidReferenceable(typeof(VantorFrameData))]
public sealed partial class VantorFrameData : IVantorStaticData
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
        NameText();
    }

    /// <summary>The same picture under another id, which has a text of its own.</summary>
    public VantorFrameData(VantorFrameData data, string id)
        : this(
            id,
            data.sceneId,
            data.isTVFormat,
            [.. data.plotpointActionRefs],
            new(data.speechBubbleData),
            [.. data.actorDataAssets]
        ) { }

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

    public VantorSpeechBubbleData vantorSpeechBubbleData => speechBubbleData;

    /// <summary>Sounds that play when the picture appears. Only a frame that is written in a bundle has any.</summary>
    public AudioGroup[] customAudioClips { get; set; } = [];

    public static VantorFrameData Create() => new() { id = NewId.Text() };

    public ISavedData CreateSavedData() => throw new NotImplementedException("A story frame has no state.");

    /// <summary>Gives the bubble the text that belongs to this frame.</summary>
    internal void NameText() => speechBubbleData.OverrideTextLocId(id + ".text");
}

/// <summary>
/// Names a frame action in the asset bundles. It comes from a downloaded file: look it up, never open it as a path.
/// </summary>
public sealed record AssetReferencePlotpointAction(string guid, string path, string bundleToCheck = "");

public sealed class AssetReferenceFtueSequence(string path = "", string bundleToCheck = "", string guid = "")
    : AssetReference<FtueSequence>(path, bundleToCheck, guid);
