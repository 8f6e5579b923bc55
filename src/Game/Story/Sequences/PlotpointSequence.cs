using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Plotpoints;

namespace Vantor;

/// <summary>
/// One scene of a season, from its trigger to its end. While it plays the player's actions are held back, so that a game
/// that is killed starts the scene again from where things stood.
/// </summary>
public abstract class PlotpointSequence(IPlotpointSequenceData record) : IPlotpointSequence
{
    private static readonly PresentationType[] ShownRewards =
    [
        PresentationType.Gacha,
        PresentationType.CardUnlock,
        PresentationType.SchemeModifier,
    ];

    private Lifetime? playing;
    private bool playsAlone;
    private Action<PlotpointSequence>? onPlotpointTriggerHit;
    private Action<PlotpointSequence>? onPlotpointComplete;
    private Action<IPresentable>? onPresentationComplete;
    private Action<IPresentable>? onPresentationCancel;

    public PresentationType presentationType => PresentationType.Plotpoint;

    public IPlotpointSequenceData data { get; } = record;

    public PlotpointTrigger triggerType => data.triggerType;

    /// <summary>Its place among the season's scenes.</summary>
    public int index { get; private set; }

    /// <summary>From the trigger until it plays.</summary>
    public bool isQueued { get; private set; }

    public bool isPlaying => !isQueued && playing is { HasEnded: false };

    public bool isTutorial => data.plotpointFormat == (int)PlotpointSequenceFormat.FTUE;

    /// <summary>Only there while the scene plays.</summary>
    public VantorPlotpoint? plotpoint { get; private set; }

    public VantorFrameData[] frameDatas { get; private set; } = [];

    protected ScreenServices services { get; private set; } = null!;

    protected Lifetime lifetime { get; } = new();

    /// <summary>Most scenes do, because a window that the player has left open would cover them.</summary>
    protected virtual bool WaitsForWindows => true;

    /// <summary>
    /// Nothing would trigger it again if the game ended before it plays, so it is noted as soon as it waits. The next start plays it.
    /// A lesson finds out by itself that it was missed.
    /// </summary>
    private bool ComesOnce => WaitsForWindows && !isTutorial;

    /// <summary>While a lesson waits for its turn, rewards go on being shown.</summary>
    private bool IsCovered =>
        services.dialogManager.activeDialogCount > 0
        || (isTutorial && Array.Exists(ShownRewards, services.presentationManager.HasPresentationType));

    protected IEnumerable<PlotpointSequence> WaitingScenes =>
        services.screenController.currentEpisode?.plotpointSequenceController?.waitingScenes ?? [];

    public void Load(ScreenServices services, int index)
    {
        (this.services, this.index) = (services, index);
        frameDatas = Array.ConvertAll(data.frameDataIds, services.dataManager.GetData<VantorFrameData>);
        foreach (var frame in frameDatas)
            frame.InjectFrameworks(services.dataManager, services.viewDataManager);
    }

    /// <summary>Arms the trigger.</summary>
    public void Initialize(
        ISeason season,
        Action<PlotpointSequence> onPlotpointTriggerHit,
        Action<PlotpointSequence> onPlotpointComplete
    )
    {
        (this.onPlotpointTriggerHit, this.onPlotpointComplete) = (onPlotpointTriggerHit, onPlotpointComplete);
        if (CanQueue())
            Watch(season);
    }

    public bool CanQueue() => !lifetime.HasEnded && !isQueued && !isPlaying && !services.userData.HasPlotpointBeenViewed(data.id);

    /// <summary>Does nothing unless the scene is armed.</summary>
    public void Trigger() => onPlotpointTriggerHit?.Invoke(this);

    /// <summary>Plays it alone: no other scene follows.</summary>
    public void Cheat_Trigger()
    {
        if (isQueued || isPlaying)
            return;

        playsAlone = true;
        Queue();
    }

    public void HandlePlotpointTriggerHit()
    {
        if (!CanQueue())
            return;

        isQueued = true;
        if (ComesOnce)
            lifetime.Run(NoteAsWaiting());
        lifetime.Run(AwaitTurn());
    }

    /// <summary>Whether one of its pictures has a tutorial step of this kind.</summary>
    public bool HasStep<T>() => Actions<VantorPlotpointFtueAction>().Any(action => action.ftueSequence.actions.OfType<T>().Any());

    public bool LeadsTo(string sequenceId) =>
        Actions<VantorPlotpointNextSequenceAction>().Any(action => action.sequenceId == sequenceId);

    public void BeginPresentation(Action<IPresentable> onComplete, Action<IPresentable> onCancel)
    {
        (onPresentationComplete, onPresentationCancel) = (onComplete, onCancel);
        playing = lifetime.Nested();
        playing.Run(Begin(playing));
    }

    public void Cancel()
    {
        var onCancel = onPresentationCancel;
        (onPresentationCancel, isQueued) = (null, false);
        playing?.End();
        onCancel?.Invoke(this);
        if (!lifetime.HasEnded) // otherwise the season is being unloaded, and the next one sends what is held
            ReleaseActions();
    }

    public void Cleanup()
    {
        lifetime.End();
        isQueued = false;
    }

    /// <summary>Kinds that fire by themselves begin to watch the game here.</summary>
    protected virtual void Watch(ISeason season) { }

    /// <summary>A lesson also waits until no window is open and no reward is on its way, or they would move or cover what it shows.</summary>
    protected void TriggerWhen(Func<bool> isDue)
    {
        lifetime.Run(Wait());

        IEnumerator Wait()
        {
            yield return new Until(() => isDue() && (!isTutorial || services.screenController.isCalm));
            Trigger();
        }
    }

    /// <summary>Ends in <see cref="Queue"/>.</summary>
    protected virtual IEnumerator AwaitTurn()
    {
        Queue();
        yield break;
    }

    protected void Queue()
    {
        isQueued = true;
        services.presentationManager.QueuePresentation(this);
    }

    protected virtual void Play(VantorPlotpoint player) => player.PlaySequence(0);

    private IEnumerable<T> Actions<T>() =>
        frameDatas.SelectMany(frame => ((IPlotpointFrameData)frame).plotpointActions).OfType<T>();

    private IEnumerator Begin(Lifetime shown)
    {
        while (WaitsForWindows && IsCovered)
            yield return null;

        isQueued = false;
        services.actionManager.StopProcessing();
        shown.Run(NoteAsActive());
        if (frameDatas.Length == 0 || !TryPlay(shown))
            OnSequenceComplete();
    }

    /// <summary>A scene that can't be made or begun is left out, so that the game goes on.</summary>
    private bool TryPlay(Lifetime shown)
    {
        try
        {
            Play(MakePlayer(shown));
            return true;
        }
        catch (Exception exception)
        {
            Log.Error($"The scene {data.id} is left out. {exception}");
            return shown.HasEnded;
        }
    }

    private VantorPlotpoint MakePlayer(Lifetime shown)
    {
        var format = services.viewDataManager.Get<PlotpointFormatViewData>(format => format.formatIndex == data.plotpointFormat);
        shown.OnEnd(() => Array.ForEach(frameDatas, frame => frame.Cleanup()));
        var player = plotpoint = shown.AddView<VantorPlotpoint>(services.viewManager, format!);
        shown.OnEnd(() => plotpoint = null);
        player.Initialize([.. frameDatas], this, services);
        player.PreloadAll(null);
        if (playsAlone)
            player.Cheat_RemoveActions(typeof(VantorPlotpointNextSequenceAction));
        player.onTrackwellDialogEvent += services.presentationManager.HandleTrackwellDialogEvent;
        player.onSequenceCompleted += _ => OnSequenceComplete();
        return player;
    }

    /// <summary>A frame later, because the action that triggered the scene may still be running.</summary>
    private IEnumerator NoteAsActive()
    {
        yield return null;
        services.actionManager.QueueAction(new SetActivePlotpointAction(services.timerService, data.id, services.userData));
        services.actionManager.ForceProcessQueue(null);
    }

    /// <summary>Another scene that plays or waits goes first, and notes this one when it is over.</summary>
    private IEnumerator NoteAsWaiting()
    {
        yield return null;
        if (isQueued && services.userData.activePlotpointId.Length == 0)
            services.actionManager.QueueAction(new SetActivePlotpointAction(services.timerService, data.id, services.userData));
    }

    private void OnSequenceComplete()
    {
        playing!.End();
        var next = WaitingScenes.FirstOrDefault(scene => scene.ComesOnce)?.data.id ?? "";
        services.actionManager.QueueAction(new SetActivePlotpointAction(services.timerService, next, services.userData));
        services.actionManager.QueueAction(new SetPlotpointAsViewedAction(services.timerService, data.id, services.userData));
        onPlotpointComplete?.Invoke(this);
        onPresentationComplete!(this);
        ReleaseActions();
    }

    /// <summary>
    /// In a chain of scenes, the next one goes on holding them, so that the server never learns of one scene's end alone.
    /// </summary>
    private void ReleaseActions()
    {
        if (
            services.presentationManager.HasPresentationType(PresentationType.Plotpoint, scene =>
                scene is ManualTriggerPlotpointSequence or PlotpointSequence { isPlaying: true }
            )
        )
            return;

        services.actionManager.ResumeProcessing();
        services.actionManager.ForceProcessQueue(null);
    }
}

/// <summary>
/// Notes the scene that plays or comes next, so that it plays after the next start if the game ends meanwhile. An empty id says that
/// there is none.
/// </summary>
public readonly struct SetActivePlotpointAction(ITimerService timerService, string plotpointId, VantorUserData userData) : IAction
{
    public readonly long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public readonly string plotpointId = plotpointId;

    public bool requiresResponse => false;

    public void Do() => userData.activePlotpointId = plotpointId;
}
