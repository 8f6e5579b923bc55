using Tessaro.Core;
using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

/// <inheritdoc cref="IPlotpoint"/>
/// <remarks>Backgrounds and figures that repeat are made once, so an actor goes on moving from one picture to the next.</remarks>
public class Plotpoint : Component, IPlotpoint, IUpdateable
{
    private readonly Dictionary<(ObjectTemplate, SceneObject), SceneObject> made = [];

    /// <summary>Its children are the actors' places.</summary>
    [Authored]
    private Transform slotRoot = null!;

    [Authored]
    private SpeechBubble _speechBubble = null!;

    public event Action<IPlotpoint>? onSequenceCompleted;

    public IPlotpointFrameData[] frameDatas { get; private set; } = [];

    /// <summary>Null where a picture isn't loaded.</summary>
    public PlotpointFrame?[] frameObjects { get; private set; } = [];

    public IPlotpointFrameData? currFrameData => frameDatas.ElementAtOrDefault(currFrameIndex);

    public int currFrameIndex { get; private set; }

    public ISpeechBubble speechBubble => _speechBubble;

    public bool isPlaying { get; private set; }

    [Authored]
    protected SceneObject sceneRoot { get; private set; } = null!;

    protected PlotpointFrame? CurrentFrame => frameObjects.ElementAtOrDefault(currFrameIndex);

    public virtual void Initialize(IPlotpointFrameData[] frames)
    {
        sceneRoot.IsActiveSelf = false;
        (frameDatas, frameObjects) = (frames, new PlotpointFrame?[frames.Length]);
        speechBubble.Initialize();
    }

    public virtual void PreloadAll(Action? onComplete) =>
        Enumerable
            .Range(0, frameDatas.Length)
            .LoadAll(LoadFrame, () =>
            {
                HideAll();
                onComplete?.Invoke();
            });

    public void LoadFrame(int index, Action? onComplete) =>
        frameDatas[index]
            .Load(() =>
            {
                frameObjects[index] = MakeFrame(frameDatas[index]);
                onComplete?.Invoke();
            });

    public void UnloadAll(Action? onComplete)
    {
        for (var index = 0; index < frameObjects.Length; index++)
            UnloadFrame(index);
        onComplete?.Invoke();
    }

    public void UnloadFrame(int index)
    {
        if (frameObjects[index] is not { } frame)
            return;

        frameObjects[index] = null;
        frame.Cleanup();
        foreach (var unused in frame.Objects.Except(frameObjects.SelectMany(other => other?.Objects ?? [])))
            unused.Destroy();
    }

    public virtual void PlaySequence(int startFrame)
    {
        (sceneRoot.IsActiveSelf, isPlaying) = (true, true);
        HideAll();
        SetFrame(startFrame);
    }

    public void PauseSequence() => isPlaying = false;

    public void ResumeSequence() => isPlaying = true;

    /// <summary>
    /// For a scene player that is registered with an update manager. A press anywhere leads to the next picture.
    /// </summary>
    public virtual void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
        if (isPlaying && Stage.Get<Input>().PointerWentDown)
            NextFrame();
    }

    public virtual void NextFrame()
    {
        ForceCompleteCurrentFrame();
        if (currFrameIndex + 1 < frameDatas.Length)
            SetFrame(currFrameIndex + 1);
        else
            FinishPlotpoint();
    }

    public virtual void SetFrame(int index)
    {
        HideWithBias(index);
        currFrameIndex = index;
        Show();
        ExecuteActions();
    }

    public void ForceCompleteCurrentFrame()
    {
        foreach (var action in CurrentFrame?.plotpointActions ?? [])
            action.ForceComplete();
    }

    public virtual void Show()
    {
        if (CurrentFrame is not { } frame || currFrameData is not { } data)
            return;

        frame.Show();
        foreach (var (actor, figure) in data.actorDataAssets.Zip(frame.actors))
            actor.ApplyActorSetting(this, GetActorRenderer(figure));
        if (data.speechBubbleData is { active: true } bubble)
            speechBubble.ApplyData(GetSlot(bubble.slotIndex), bubble);
    }

    public virtual void Hide()
    {
        CurrentFrame?.Hide();
        speechBubble.Hide();
    }

    public void HideWithBias(int nextIndex)
    {
        CurrentFrame?.Hide(frameObjects[nextIndex]);
        speechBubble.Hide();
    }

    public void HideAll()
    {
        foreach (var frame in frameObjects)
            frame?.Hide();
        speechBubble.Hide();
    }

    public void FinishPlotpoint()
    {
        Object.IsActiveSelf = false;
        onSequenceCompleted?.Invoke(this);
    }

    public Transform? GetSlot(int index) => index == -1 ? null : slotRoot.Object.Children[index].Transform;

    public Graphic GetActorRenderer(SceneObject actor) => actor.GetBelow<Graphic>(includeInactive: true).First();

    /// <summary>An action may leave the picture at once; the actions after it then don't run.</summary>
    private void ExecuteActions()
    {
        if (CurrentFrame is not { } frame)
            return;

        foreach (var action in frame.plotpointActions.TakeWhile(_ => CurrentFrame == frame))
            action.Execute(frame);
    }

    private PlotpointFrame MakeFrame(IPlotpointFrameData data)
    {
        var scene = data.sceneAsset is { } background ? MakeOnce(background, sceneRoot) : null;
        var actors = Array.ConvertAll(data.actorDataAssets, actor => MakeOnce(actor.asset!, PlaceOf(actor, scene)));
        IPlotpointAction[] actions =
        [
            .. data.plotpointActions.Select(action => (IPlotpointAction)((DataAsset)action).Clone<DataAsset>()),
        ];
        var frame = new PlotpointFrame(scene, actors, actions);
        frame.Initialize(this);
        return frame;
    }

    /// <summary>A background can have a place of its own for a slot, such as inside the dumpster.</summary>
    private SceneObject PlaceOf(IPlotpointActorData actor, SceneObject? scene)
    {
        if (GetSlot(actor.slotIndex)?.Object is not { } slot)
            return Object;

        var place = scene?.Find(slot.Name);
        (place ?? slotRoot.Object).GetOrAdd<Canvas>(); // an actor's order counts among the actors, and not against the bubble
        return place ?? slot;
    }

    private SceneObject MakeOnce(ObjectTemplate template, SceneObject parent)
    {
        if (made.GetValueOrDefault((template, parent)) is { IsAlive: true } known)
            return known;

        var copy = made[(template, parent)] = template.Make(parent);
        copy.IsActiveSelf = false;
        return copy;
    }
}

/// <summary>Plays a scene picture by picture. A "frame" is one such picture.</summary>
public interface IPlotpoint
{
    event Action<IPlotpoint>? onSequenceCompleted;

    IPlotpointFrameData[] frameDatas { get; }

    IPlotpointFrameData? currFrameData { get; }

    int currFrameIndex { get; }

    ISpeechBubble speechBubble { get; }

    bool isPlaying { get; }

    void Initialize(IPlotpointFrameData[] frames);

    void PreloadAll(Action? onComplete);

    void LoadFrame(int index, Action? onComplete);

    void UnloadAll(Action? onComplete);

    void UnloadFrame(int index);

    void PlaySequence(int startFrame);

    void PauseSequence();

    void ResumeSequence();

    void NextFrame();

    void SetFrame(int index);

    void ForceCompleteCurrentFrame();

    void Hide();

    void Show();

    void FinishPlotpoint();

    /// <summary>An actor's place; null for -1.</summary>
    Transform? GetSlot(int index);
}

/// <summary>Something that happens while a picture is shown.</summary>
public interface IPlotpointAction
{
    void Initialize(IPlotpoint plotpoint);

    void Cleanup();

    void Execute(IPlotpointFrame currentFrame);

    /// <summary>The picture is being left.</summary>
    void ForceComplete();
}

/// <summary>An authored action. Every loaded picture has a copy of its own.</summary>
public abstract class PlotpointAction : DataAsset, IPlotpointAction
{
    public abstract void Initialize(IPlotpoint plotpoint);

    public abstract void Cleanup();

    public abstract void Execute(IPlotpointFrame currentFrame);

    public abstract void ForceComplete();
}

/// <summary>Somebody on a picture.</summary>
public interface IPlotpointActorData : IEquatable<IPlotpointActorData>
{
    ObjectTemplate? asset { get; }

    int slotIndex { get; }

    /// <summary>The <see cref="asset"/> is there once this has called back.</summary>
    void Load(Action onComplete);

    /// <summary>Called each time that the picture is shown, because pictures share their figures.</summary>
    void ApplyActorSetting(IPlotpoint plotpoint, Graphic renderer);
}
