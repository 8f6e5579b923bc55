/*
 * Connects a season to its story controller and finds the scene that is due. InjectFrameworks has
 * to come before LoadScenes, which does nothing without screens; LoadScenes then creates, loads
 * and initializes the controller and fires the opening trigger. Before that, and again once the
 * shown lifetime has ended, Story is null, so lookups give null, checks give false and no scene
 * starts.
 */
namespace Vantor;

/// <summary>The season's scenes. A game without screens, such as the server's, has none.</summary>
public sealed partial class Episode
{
    private ScreenServices? screens;

    /// <summary>The player has seen the season's opening to its end.</summary>
    public event Action? onEpisodeStartSequenceFinished;

    public PlotpointSequenceController? plotpointSequenceController { get; private set; }

    /// <summary>
    /// Has to be set before TriggerPlotpoint is called with GoalClaimed, which uses it for the
    /// lookup and then clears it. While it is null, that trigger finds no scene.
    /// </summary>
    public IGoal? goalBeingClaimed { get; set; }

    /// <summary>The opening scene waits for its turn, or plays. A tutorial in its place leaves the alley in sight.</summary>
    public bool isOpening =>
        Story?.GetTriggerForEpisodeStart() is { isTutorial: false } opening && (opening.isQueued || opening.isPlaying);

    private PlotpointSequenceController? Story => plotpointSequenceController;

    /// <param name="shown">Ends when the season leaves the screen.</param>
    public void InjectFrameworks(ScreenServices services, Lifetime shown)
    {
        screens = services;
        shown.OnEnd(() =>
        {
            // Comes before the next line, because Story reads the property that is cleared there.
            Story?.Cleanup();
            (screens, plotpointSequenceController) = (null, null);
        });
    }

    public bool HasPlotpointForAscensionAvailable() => Story?.GetTriggerForAscensionAvailable() is not null;

    public bool HasPlotpointForGoalReady(IGoal goal) => GetPlotpointForGoalReady(goal) is not null;

    /// <summary>
    /// The flag is handed on to the controller's lookup. TriggerPlotpoint asks with true, and a
    /// caller that leaves it out asks with false.
    /// </summary>
    public bool HasPlotpointForGoalClaimed(IGoal goal, bool isGoalClaimed = false) =>
        GetPlotpointForGoalClaimed(goal, isGoalClaimed) is not null;

    public bool HasPlotpointForNumGoalsClaimed(IGoal goal) => GetPlotpointForNumGoalClaim(goal) is not null;

    public PlotpointSequence? GetPlotpointForGoalReady(IGoal goal) => Story?.GetTriggerForGoalReady(goal);

    public PlotpointSequence? GetPlotpointForGoalClaimed(IGoal goal, bool isGoalClaimed = false) =>
        Story?.GetTriggerForGoalClaimed(goal, isGoalClaimed);

    public PlotpointSequence? GetPlotpointForNumGoalClaim(IGoal goal) => Story?.GetTriggerForNumGoalsClaimed(goal, this);

    /// <summary>Whether a tutorial that is still to come has a step of this kind.</summary>
    public bool WillTeach<T>() =>
        currentPlaythrough == 0
        && Story is { } story
        && story.currSeasonsSequences.Any(scene => story.IfPlotpointSeqNotPlayed(scene) && scene.HasStep<T>());

    public void TriggerPlotpoint(PlotpointTrigger trigger)
    {
        // Only looks the scene up; it starts at the end of the method. Triggers without a case
        // here throw, even when there is no controller.
        PlotpointSequence? due = trigger switch
        {
            PlotpointTrigger.EpisodeStart => Story?.GetTriggerForEpisodeStart(),
            PlotpointTrigger.GoalClaimed => goalBeingClaimed is { } goal
                ? GetPlotpointForGoalClaimed(goal, isGoalClaimed: true)
                : null,
            PlotpointTrigger.AscensionAvailable => Story?.GetTriggerForAscensionAvailable(),
            _ => throw new NotImplementedException($"Scenes with the trigger {trigger} fire by themselves."),
        };
        // Cleared after the lookup but before the scene starts, so a goal that is set during
        // Trigger isn't lost. A second GoalClaimed without a new goal finds nothing.
        if (trigger is PlotpointTrigger.GoalClaimed)
            goalBeingClaimed = null;

        due?.Trigger();
    }

    /// <exception cref="KeyNotFoundException">The season has no such scene.</exception>
    public void TriggerPlotpoint(string sequenceId)
    {
        if (Story is null)
            return;

        // The cast gives null for a scene of another kind, so the id of an
        // EpisodeStartPlotpointSequence, for example, ends in the same exception as a missing one.
        var scene =
            Story.GetPlotpointSequence(sequenceId) as ManualTriggerPlotpointSequence
            ?? throw new KeyNotFoundException($"Could not find a ManualTriggerPlotpointSequence with id: {sequenceId}");
        scene.Trigger();
    }

    /// <summary>A scene that played when the game ended begins again.</summary>
    public void TryResumePlotpoint() => ResumePlotpoint(((VantorUserData)userData).activePlotpointId);

    /// <summary>
    /// Takes any kind of scene, unlike TriggerPlotpoint with an id, and ignores a null lookup
    /// result where that method throws.
    /// </summary>
    public void ResumePlotpoint(string sequenceId) => Story?.GetPlotpointSequence(sequenceId)?.Trigger();

    private void LoadScenes()
    {
        if (screens is null || !HasPlotpointSequences())
            return;

        var story = cachedPlotpointSequenceControllerData!.CreateController();
        story.InjectFrameworks(screens);
        try
        {
            // A failure is wrapped with the season's type name, and the cause is kept as the inner
            // exception.
            story.Load();
        }
        catch (Exception exception)
        {
            throw new InvalidOperationException($"[{GetType().Name}] Plotpoints failed to load", exception);
        }

        // Set only after Load has succeeded, so a failed load leaves the property as it was. It
        // must be set before the opening trigger below, which finds its scene through Story.
        plotpointSequenceController = story;
        story.Initialize((VantorContent)content!, scene => scene.HandlePlotpointTriggerHit(), HandlePlotpointComplete);
        TriggerPlotpoint(PlotpointTrigger.EpisodeStart);
    }

    private void HandlePlotpointComplete(PlotpointSequence scene)
    {
        // The null check lets a scene complete after the screens were released; an opening scene
        // still raises its event then.
        screens?.presentationManager.RemovePresentationType(PresentationType.SchemeBreakpoint);
        if (scene is EpisodeStartPlotpointSequence)
            onEpisodeStartSequenceFinished?.Invoke();
    }
}
