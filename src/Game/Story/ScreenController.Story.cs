namespace Vantor;

/// <summary>Makes room for story scenes and tutorials.</summary>
public sealed partial class ScreenController
{
    private const float SecondsFromOpeningToMusic = 4;

    private bool inPlotpoint;

    public event Action? onPlotpointBegin;

    public event Action? onPlotpointEnd;

    public bool isShowingError => shownError is not null;

    public void PlotpointBegin(bool isFullScreen)
    {
        onPlotpointBegin?.Invoke();
        inPlotpoint = true;
        HideTooltips();
        services.corralManager.Hide();
        if (isFullScreen)
            HideCurrentScreen();
    }

    public void PlotpointEnd()
    {
        onPlotpointEnd?.Invoke();
        inPlotpoint = false;
        services.corralManager.Show();
        RestoreCurrentScreen();
        navBar.isGoalBeingClaimed = false;
    }

    public void TriggerPlotpointId(string sequenceId) => currentEpisode?.TriggerPlotpoint(sequenceId);

    /// <summary>Plays any scene whose season is loaded, seen or not.</summary>
    public void Cheat_TriggerPlotpointId(string sequenceId)
    {
        var record = services
            .dataManager.GetAllData<PlotpointSequenceControllerData>()
            .First(season => season.sequenceIds.Contains(sequenceId));
        var story = new PlotpointSequenceController(record) { onlyLoadSequenceId = sequenceId };
        seasonLifetime.OnEnd(story.Cleanup);
        story.InjectFrameworks(services);
        story.Load();
        story.Cheat_GetTriggerForSequenceId(sequenceId)!.Cheat_Trigger();
    }

    private void LoadStorySeason(Episode episode)
    {
        episode.InjectFrameworks(services, seasonLifetime);
        seasonLifetime.Follow(episode, nameof(episode.onClaimGoal), (IGoal goal) =>
        {
            episode.goalBeingClaimed = goal;
            episode.TriggerPlotpoint(PlotpointTrigger.GoalClaimed);
        });
    }

    private void BeginStory(Episode episode, bool comesFromFire)
    {
        if (!comesFromFire)
            episode.TryResumePlotpoint();
        if (episode.isOpening)
            MakeWayForOpening(episode);
        else
            PlayHomeMusic();

        // Where no tutorial brings the autopilot, as in an event, it is on sale from the start.
        if (!content.vantorContentSavedData.automationEnabled && !episode.WillTeach<FtueEnableAutomationAction>())
            SetAutomationEnabled(true);
    }

    /// <summary>The tutorial that lights the fire ends with its season.</summary>
    private void FinishWaitingStory()
    {
        currentEpisode?.plotpointSequenceController?.HandOverAscensionStart(contentLifetime);
        if (services.userData.activePlotpointId.Length > 0)
            services.actionManager.QueueAction(new SetActivePlotpointAction(services.timerService, "", services.userData));
    }

    /// <summary>The scene begins a frame later. Without this, the alley would flash up before it.</summary>
    private void MakeWayForOpening(Episode episode)
    {
        var season = seasonLifetime;
        HideCurrentScreen();
        services.audioController.StopBackgroundMusic();
        season.Follow(episode, nameof(episode.onEpisodeStartSequenceFinished), () =>
        {
            RestoreCurrentScreen(); // a scene does so itself, but one that can't be shown is left out
            season.After(SecondsFromOpeningToMusic, PlayHomeMusic);
        });
    }

    private void PlayHomeMusic() => services.audioController.PlayBackgroundMusic(VantorAudioDataBase.HOMESCREEN);
}
