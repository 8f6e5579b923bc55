using System.Collections;
using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.AudioController;
using Tessaro.Services.Plotpoints;

namespace Vantor;

/// <param name="plotpointScreen">The number of the picture that was left, from 1.</param>
/// <param name="duration">Whole seconds spent on it.</param>
public delegate void TrackwellDialogEventHandler(
    string plotpointId,
    int plotpointIndex,
    int plotpointScreen,
    int totalDialog,
    int duration
);

public enum PanTarget
{
    Left = 0,
    Center = 1,
    Right = 2,
}

/// <summary>The game's scene player: a cinema in the alley, or Wendel in front of the darkened game.</summary>
public sealed class VantorPlotpoint : Plotpoint, IView
{
    /// <summary>Windows from this width / height on are shaped like a tablet.</summary>
    private const float TabletAspect = 0.7f;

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

    /// <summary>From the window's lower edge to the next button, in world units.</summary>
    [Authored]
    private float bottomMarginDefault = 0.7f;

    [Authored]
    private float bottomMarginOnIPad = 0.325f;

    private Lifetime? nextButtonDelay;
    private Sound? sound;
    private double frameTime;
    private bool backKeyReadsOn;

    public event TrackwellDialogEventHandler? onTrackwellDialogEvent;

    public SceneObject gameObject => Object;

    public PlotpointSequence sequence { get; private set; } = null!;

    public ScreenServices services { get; private set; } = null!;

    public ILayerable layerables => _layerables;

    private DialogManager Dialogs => (DialogManager)services.dialogManager;

    private IDialog? TopDialog => Dialogs.frontDialog;

    private bool IsInFront => TopDialog is null && !services.IsGameCovered();

    /// <summary>The next frame, if somebody speaks in it.</summary>
    private IPlotpointFrameData? NextLine =>
        frameDatas.ElementAtOrDefault(currFrameIndex + 1) is { speechBubbleData.active: true } next ? next : null;

    /// <summary>Covers the game, so that a click anywhere leads to the next picture.</summary>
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

    [Authored]
    public Transform? panTargetLeft { get; private set; }

    [Authored]
    public Transform? panTargetCenter { get; private set; }

    [Authored]
    public Transform? panTargetRight { get; private set; }

    /// <summary>For looking at pictures one by one: no action leads on or starts a tutorial, and nothing is reported.</summary>
    public bool editMode { get; set; }

    /// <summary>An action of the picture keeps clicks from leading to the next one.</summary>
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
        advanceButton.onClick += _ => ReadOn();
        nextButton.onClick += HandleAdvanceButtonPress;
        lifetime.OnEnd(StopAudio);
        lifetime.OnEnd(() => UnloadAll(null));
    }

    public override void PreloadAll(Action? onComplete) =>
        base.PreloadAll(() =>
        {
            // One set for pictures, actors and texts: their place in the tree says what covers what.
            var places = Object.GetBelow<Canvas>(includeInactive: true).ToArray();
            var actors = places.SelectMany(place => place.Object.GetBelow<Graphic>(includeInactive: true));
            _layerables.AddRange(places);
            _layerables.AddRange(Object.GetBelow<Graphic>(includeInactive: true).Except(actors));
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
        lifetime.OnEnd(Stage.Get<QuickClicks>().EndRowSoon);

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

        var nextIndex = currFrameIndex + 1;
        Log.Info(nextIndex < frameDatas.Length ? $"Starting Plotpoint Frame index: {nextIndex}" : "Completing Plotpoint");
        if (NextLine is { } next)
            services.audioController.PlaySFXSound(
                IsTextContinuous(currFrameData!, next) ? VantorAudioDataBase.DIALOGUE_NEXT : VantorAudioDataBase.DIALOGUE_POPUP
            );

        if (!editMode)
            ReportFrame();

        base.NextFrame();
    }

    public override void SetFrame(int index)
    {
        StopNextButtonRoutine();
        nextButton.Object.IsActiveSelf = false;
        if (!editMode)
            (nextButtonDelay = lifetime.Nested()).Run(OfferNextButton());
        base.SetFrame(index);
    }

    public override void Show()
    {
        ToggleVisibility(true);
        foreach (var clip in (currFrameData as VantorFrameData)?.customAudioClips ?? [])
            services.audioController.PlaySFXSound(clip.audioClip, clip.volumeScale);
    }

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
        target switch
        {
            PanTarget.Left => panTargetLeft,
            PanTarget.Center => panTargetCenter,
            PanTarget.Right => panTargetRight,
            _ => null,
        } ?? throw new NotImplementedException($"{Object.Name} can't pan to {target}.");

    /// <summary>The bubble stays where it is, and its tail goes with the speaker.</summary>
    public void PanTo(Vector3 position)
    {
        panContainer!.LocalPosition = position;
        ((VantorSpeechBubble)speechBubble).ShiftTail(panContainer.Offset.X);
    }

    public void RepositionNextButtonToDefault() => SetNextButtonMargin(bottomMarginDefault);

    public void RepositionNextButtonForIPad() => SetNextButtonMargin(bottomMarginOnIPad);

    public void Cheat_RemoveActions(Type actionType)
    {
        foreach (var frame in frameObjects)
            frame?.plotpointActions = Array.FindAll(frame.plotpointActions, action => action.GetType() != actionType);
    }

    public void Cleanup() => lifetime.End();

    /// <summary>Clicks come from the buttons, which know what covers them.</summary>
    public override void DoUpdate(float deltaTime, float unscaledDeltaTime) { }

    protected override void OnUpdate()
    {
        if (Stage.Get<Screen>().Camera.Aspect >= TabletAspect)
            RepositionNextButtonForIPad();
        else
            RepositionNextButtonToDefault();

        var input = Stage.Get<Input>();
        if (input.WentDown(Key.Escape))
            PressBackKey();
        if (input.WentUp(Key.Escape) && backKeyReadsOn)
            ReadOn();
        if ((input.WentDown(Key.Space) || input.WentDown(Key.Enter)) && IsInFront)
            ReadOn();
    }

    /// <summary>
    /// A scene's first line and all of a lesson's come while the player clicks on something else, so they stay until "Next" is there.
    /// </summary>
    private void ReadOn()
    {
        if (nextButton.Object.IsActiveSelf || (currFrameIndex > 0 && !isFTUE))
            HandleAdvanceButtonPress();
    }

    /// <summary>
    /// The key reaches a dialog only if a click would. If it closes a dialog, it doesn't lead to the next picture as well.
    /// </summary>
    private void PressBackKey()
    {
        backKeyReadsOn = IsInFront;
        if (!services.AreDialogsCovered())
            TopDialog?.HandleBackButtonPressed();
    }

    private void SetNextButtonMargin(float margin) =>
        nextButton.Transform.Offset = nextButton.Transform.Offset with { Y = margin * Screen.UnitsPerWorldUnit };

    private void ReportFrame()
    {
        var seconds = (int)(Clock.UnscaledNow - frameTime);
        onTrackwellDialogEvent?.Invoke(sequence.data.id, sequence.index, currFrameIndex + 1, frameDatas.Length, seconds);
        frameTime = Clock.UnscaledNow;
    }

    private IEnumerator OfferNextButton()
    {
        yield return new Seconds(secondsBeforeNextAppears);
        yield return new Until(() => !isBlocked);
        nextButton.Object.IsActiveSelf = true;
    }
}

/// <summary>The stage of one <see cref="PlotpointSequenceFormat"/>.</summary>
[Authored, ListedViewData]
public sealed class PlotpointFormatViewData : ViewDataTemplate
{
    [Authored]
    public int formatIndex { get; private set; }
}
