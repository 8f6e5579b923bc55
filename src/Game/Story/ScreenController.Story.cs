namespace Vantor;

/// <summary>Makes room for story scenes and tutorials.</summary>
public sealed partial class ScreenController
{
    private const float SecondsFromOpeningToMusic = 4;

    private static readonly PresentationType[] Distractions =
    [
        .. Enum.GetValues<PresentationType>().Except([PresentationType.Other]),
    ];

    private static readonly PresentationType[] Rewards =
    [
        PresentationType.FloatingReward,
        PresentationType.Gacha,
        PresentationType.CardUnlock,
        PresentationType.Plotpoint,
    ];

    private bool inPlotpoint;

    public event Action? onPlotpointBegin;

    public event Action? onPlotpointEnd;

    public bool isShowingError => shownError is not null;

    /// <summary>Nothing asks for the player's attention, nor will a goal's reward in a moment.</summary>
    public bool isCalm =>
        services.dialogManager.activeDialogCount == 0
        && !navBar.isGoalBeingClaimed
        && !Array.Exists(Distractions, services.presentationManager.HasPresentationType);

    /// <summary>
    /// The player has yet to see a reward or a scene. A window may hold up either. A lesson that waits for goals to be claimed
    /// doesn't count.
    /// </summary>
    public bool isOwingRewards =>
        services.dialogManager.activeDialogCount > 0
        || schemeScreen is { goalBar.isClaiming: true }
        || Array.Exists(Rewards, services.presentationManager.HasPresentationType)
        || currentEpisode?.plotpointSequenceController?.waitingScenes.Any(scene => scene is not ManualTriggerPlotpointSequence)
            is true;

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
        BeginHomeMusic(episode);

        // Where no tutorial brings the autopilot, as in an event, it is on sale from the start.
        if (!content.vantorContentSavedData.automationEnabled && !episode.WillTeach<FtueEnableAutomationAction>())
            SetAutomationEnabled(true);

        if (comesFromFire)
            services.presentationManager.ForceShowValidPresentations(); // a frame later, the alley would flash up before its opening
    }

    /// <summary>The tutorial that lights the fire ends with its season.</summary>
    private void FinishWaitingStory()
    {
        currentEpisode?.plotpointSequenceController?.HandOverAscensionStart(contentLifetime);
        if (services.userData.activePlotpointId.Length > 0)
            services.actionManager.QueueAction(new SetActivePlotpointAction(services.timerService, "", services.userData));
    }

    private void BeginHomeMusic(Episode episode)
    {
        var season = seasonLifetime;
        if (!episode.isOpening)
        {
            Play();
            return;
        }

        services.audioController.StopBackgroundMusic();
        season.Follow(episode, nameof(episode.onEpisodeStartSequenceFinished), () =>
            season.After(SecondsFromOpeningToMusic, Play)
        );

        void Play() => services.audioController.PlayBackgroundMusic(VantorAudioDataBase.HOMESCREEN);
    }
}
