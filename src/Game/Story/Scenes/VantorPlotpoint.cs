using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.AudioController;
using Tessaro.Services.Plotpoints;

namespace Vantor;

/// <summary>The game's scene player: a cinema in the alley, or Wendel in front of the darkened game.</summary>
public sealed class VantorPlotpoint : Plotpoint, IView
{
    private readonly Lifetime lifetime = new();
    private readonly LayerableComponentSet _layerables = new(nameof(VantorPlotpoint));

    [Authored]
    private bool isFTUE;

    [Authored, Layer]
    private int sortingLayer;

    [Authored]
    private TzoButton nextButton = null!;

    [Authored]
    private float secondsBeforeNextAppears = 1;

    /// <summary>Left, centre and right.</summary>
    [Authored]
    private Transform[] panTargets = [];

    private PlotpointSequence sequence = null!;
    private Lifetime? nextButtonDelay;
    private Sound? sound;
    private double frameTime;

    public event TrackwellDialogEventHandler? onTrackwellDialogEvent;

    public SceneObject gameObject => Object;

    public ScreenServices services { get; private set; } = null!;

    public ILayerable layerables => _layerables;

    /// <summary>Covers the game, so that a tap anywhere reads on.</summary>
    [Authored]
    public CoverTapArea advanceButton { get; private set; } = null!;

    [Authored]
    public SceneObject? tvOverlay { get; private set; }

    [Authored]
    public SceneObject? darkenLayer { get; private set; }

    [Authored]
    public Transform? maskContainer { get; private set; }

    [Authored]
    public Transform? panContainer { get; private set; }

    /// <summary>An action of the picture keeps the player from reading on.</summary>
    public bool isBlocked =>
        CurrentFrame?.plotpointActions.Any(action => action is IVantorPlotpointAction { isBlocking: true }) is true;

    public static bool IsTextContinuous(IPlotpointFrameData a, IPlotpointFrameData b) =>
        (a.speechBubbleData, b.speechBubbleData) is ({ active: true } first, { active: true } second)
        && (first.slotIndex, first.bubbleStyleIndex, first.textStyleIndex)
            == (second.slotIndex, second.bubbleStyleIndex, second.textStyleIndex);

    public override void Initialize(IPlotpointFrameData[] frames) =>
        throw new InvalidOperationException(
            "VantorPlotpoints should not use the base Initialize method. Use the overloaded version."
        );

    public void Initialize(IPlotpointFrameData[] frames, PlotpointSequence sequence, ScreenServices services)
    {
        (this.sequence, this.services) = (sequence, services);
        base.Initialize(frames);
        advanceButton.onClick += _ => HandleAdvanceButtonPress();
        nextButton.onClick += HandleAdvanceButtonPress;
        lifetime.OnEnd(StopAudio);
        lifetime.OnEnd(() => UnloadAll(null));
    }

    public override void PreloadAll(Action? onComplete) =>
        base.PreloadAll(() =>
        {
            // One set for pictures, figures and texts: their place in the tree says what covers what.
            _layerables.AddRange(Object.GetBelow<Graphic>(includeInactive: true));
            lifetime.Layer(services.layerManager, _layerables, sortingLayer);
            Object.IsActiveSelf = false;
            onComplete?.Invoke();
        });

    public override void PlaySequence(int startFrame)
    {
        var screens = services.screenController;
        if (!isFTUE)
            screens.CleanScreen();
        screens.PlotpointBegin(isFullScreen: !isFTUE);
        lifetime.OnEnd(screens.PlotpointEnd);

        Object.IsActiveSelf = true;
        frameTime = Clock.UnscaledNow;
        base.PlaySequence(startFrame); // last, because a tutorial that has nothing left to teach ends in here
    }

    public void HandleAdvanceButtonPress()
    {
        if (isPlaying && !isBlocked)
            NextFrame();
    }

    public override void NextFrame()
    {
        if (lifetime.HasEnded)
            return;

        if (frameDatas.ElementAtOrDefault(currFrameIndex + 1) is { speechBubbleData.active: true } next)
            services.audioController.PlaySFXSound(
                IsTextContinuous(currFrameData!, next) ? VantorAudioDataBase.DIALOGUE_NEXT : VantorAudioDataBase.DIALOGUE_POPUP
            );

        onTrackwellDialogEvent?.Invoke(
            sequence.data.id,
            sequence.index,
            currFrameIndex + 1,
            frameDatas.Length,
            (int)(Clock.UnscaledNow - frameTime)
        );
        frameTime = Clock.UnscaledNow;
        base.NextFrame();
    }

    public override void SetFrame(int index)
    {
        StopNextButtonRoutine();
        nextButton.Object.IsActiveSelf = false;
        nextButtonDelay = lifetime.Nested();
        nextButtonDelay.Run(OfferNextButton());
        base.SetFrame(index);
    }

    public override void Show() => ToggleVisibility(true);

    public override void Hide() => ToggleVisibility(false);

    public void ToggleVisibility(bool isVisible)
    {
        advanceButton.Object.IsActiveSelf = isVisible;
        sceneRoot.IsActiveSelf = isVisible && CurrentFrame?.sceneObject is not null;
        tvOverlay?.IsActiveSelf = isVisible && currFrameData is VantorFrameData { isTVFormat: true };
        if (isVisible)
            base.Show();
        else
            base.Hide();
    }

    public void StopNextButtonRoutine() => nextButtonDelay?.End();

    public void PlayAudio(string audioId) => sound = (services.audioController as ClipAudioController)?.PlaySound(audioId);

    public void StopAudio()
    {
        sound?.Stop();
        sound = null;
    }

    public Transform GetPanTarget(PanTarget target) =>
        panTargets.ElementAtOrDefault((int)target) ?? throw new NotImplementedException($"{Object.Name} can't pan to {target}.");

    public void Cheat_RemoveActions(Type actionType)
    {
        foreach (var frame in frameObjects)
            frame?.plotpointActions = Array.FindAll(frame.plotpointActions, action => action.GetType() != actionType);
    }

    public void Cleanup() => lifetime.End();

    protected override void OnUpdate()
    {
        if (Stage.Get<Input>().WentUp(Key.Escape) && services.dialogManager.activeDialogCount == 0)
            HandleAdvanceButtonPress();
    }

    private IEnumerator OfferNextButton()
    {
        yield return new Seconds(secondsBeforeNextAppears);
        yield return new Until(() => !isBlocked);
        nextButton.Object.IsActiveSelf = true;
    }
}
