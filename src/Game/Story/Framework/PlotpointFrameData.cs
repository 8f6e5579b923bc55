using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

/// <summary>A picture that is written in a data file and holds its assets itself, for scenes outside the game's story.</summary>
[Authored]
public sealed class PlotpointFrameData : DataAsset, IPlotpointFrameData, ICoreGuidReferenceableAsset
{
    [Authored("actor")]
    private PlotpointActorSpriteData[] _actorDataAssets = [];

    [Authored("actions")]
    private PlotpointAction[] plotpointActionAssets = [];

    [Authored("bubble")]
    private SpeechBubbleData? _speechBubbleData;

    [Authored("background")]
    public ObjectTemplate? sceneAsset { get; private set; }

    public string id => name;

    public Type dataType => typeof(IPlotpointFrameData);

    public ISpeechBubbleData? speechBubbleData => _speechBubbleData;

    public IPlotpointAction[] plotpointActions { get; private set; } = [];

    public IPlotpointActorData[] actorDataAssets => [.. _actorDataAssets];

    public void Load(Action onComplete)
    {
        LoadActions();
        LoadActors(onComplete);
    }

    public void LoadActions() => plotpointActions = [.. plotpointActionAssets];

    public void LoadActors(Action onComplete) => actorDataAssets.LoadAll((actor, loaded) => actor.Load(loaded), onComplete);

    /// <summary>The id is the record's name, so a duplicate has its own already.</summary>
    public void ResetId() { }
}
