using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

/// <summary>The record of one picture. Its assets are there once <see cref="Load"/> has called back.</summary>
public interface IPlotpointFrameData
{
    ISpeechBubbleData? speechBubbleData { get; }

    IPlotpointAction[] plotpointActions { get; }

    IPlotpointActorData[] actorDataAssets { get; }

    ObjectTemplate? sceneAsset { get; }

    void Load(Action onComplete);
}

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

/// <summary>An authored asset that others name by its id.</summary>
public interface ICoreGuidReferenceableAsset
{
    string id { get; }

    /// <summary>The type under which it is filed.</summary>
    Type dataType { get; }

    /// <summary>For authoring tools, after the asset was duplicated.</summary>
    void ResetId();
}

/// <summary>An actor that is one flat picture.</summary>
[Authored]
public sealed class PlotpointActorSpriteData : IPlotpointActorData
{
    [Authored]
    private ActorRenderSettings renderSettings;

    [Authored]
    public ObjectTemplate asset { get; private set; } = null!;

    public int slotIndex => renderSettings.slotIndex;

    public void Load(Action onComplete) => onComplete();

    public void ApplyActorSetting(IPlotpoint plotpoint, Graphic renderer)
    {
        var sprite =
            renderer as Sprite ?? throw new InvalidOperationException($"[PlotpointActorSpriteData] {asset.Name} has no sprite.");
        (sprite.FlipX, sprite.FlipY, sprite.Order) = (renderSettings.flipX, renderSettings.flipY, renderSettings.sortingOrder);
    }

    public bool Equals(IPlotpointActorData? other) =>
        other is PlotpointActorSpriteData actor && actor.asset == asset && actor.renderSettings == renderSettings;
}
