namespace Vantor;

/// <summary>The scenes of one season. Each query gives the first scene that fits, unless the player has seen it.</summary>
public sealed class PlotpointSequenceController(PlotpointSequenceControllerData data)
{
    private ScreenServices services = null!;

    public PlotpointSequence[] currSeasonsSequences { get; private set; } = [];

    /// <summary>For the cheat that plays one scene of any season.</summary>
    public string? onlyLoadSequenceId { get; init; }

    /// <summary>They have been triggered, and wait for their turn.</summary>
    public IEnumerable<PlotpointSequence> waitingScenes => currSeasonsSequences.Where(scene => scene.isQueued);

    public void InjectFrameworks(ScreenServices services) => this.services = services;

    /// <summary>Only fetches records; each scene makes its pictures when it begins.</summary>
    /// <exception cref="KeyNotFoundException">A scene or one of its pictures has no record.</exception>
    public void Load()
    {
        var ids = data.sequenceIds.Where(id => id == (onlyLoadSequenceId ?? id));
        currSeasonsSequences = [.. ids.Select(id => services.dataManager.GetData<IPlotpointSequenceData>(id).CreateController())];
        foreach (var (index, sequence) in currSeasonsSequences.Index())
            sequence.Load(services, index);
    }

    /// <summary>Arms the scenes; tutorials only the first time through a season.</summary>
    public void Initialize(
        VantorContent content,
        Action<PlotpointSequence> onPlotpointTriggerHit,
        Action<PlotpointSequence> onPlotpointComplete
    )
    {
        foreach (var sequence in currSeasonsSequences.Where(sequence => content.currentPlaythrough == 0 || !sequence.isTutorial))
            sequence.Initialize(content.currentSeason!, onPlotpointTriggerHit, onPlotpointComplete);
    }

    public void Cleanup() => Array.ForEach(currSeasonsSequences, sequence => sequence.Cleanup());

    public string[] GetSequenceIds() => [.. data.sequenceIds];

    public PlotpointSequence? GetPlotpointSequence(string sequenceId) =>
        Array.Find(currSeasonsSequences, sequence => sequence.data.id == sequenceId);

    public PlotpointSequence? GetPlotpointSequence(VantorPlotpoint vantorPlotpoint) =>
        Array.Find(currSeasonsSequences, sequence => sequence.plotpoint == vantorPlotpoint);

    /// <summary>Seen or not.</summary>
    public PlotpointSequence? Cheat_GetTriggerForSequenceId(string sequenceId) => GetPlotpointSequence(sequenceId);

    /// <summary>The scene for the lighting of the fire leaves its season, and lasts as long as this lifetime instead.</summary>
    public void HandOverAscensionStart(Lifetime heir)
    {
        if (Due<AscensionStartPlotpointSequence>(_ => true) is not { } scene)
            return;

        currSeasonsSequences = [.. currSeasonsSequences.Except([scene])];
        heir.OnEnd(scene.Cleanup);
    }

    public bool IfPlotpointSeqNotPlayed(PlotpointSequence sequence) =>
        !services.userData.HasPlotpointBeenViewed(sequence.data.id);

    public EpisodeStartPlotpointSequence? GetTriggerForEpisodeStart() => Due<EpisodeStartPlotpointSequence>(_ => true);

    public AscensionAvailablePlotpointSequence? GetTriggerForAscensionAvailable() =>
        Due<AscensionAvailablePlotpointSequence>(_ => true);

    public GoalReadyToClaimPlotpointSequence? GetTriggerForGoalReady(IGoal goal) =>
        Due<GoalReadyToClaimPlotpointSequence>(scene => scene.IsForGoal(goal));

    public GoalClaimedPlotpointSequence? GetTriggerForGoalClaimed(IGoal goal, bool isGoalClaimed) =>
        Due<GoalClaimedPlotpointSequence>(scene => scene.IsForGoal(goal, isGoalClaimed));

    public NumGoalsClaimedPlotpointSequence? GetTriggerForNumGoalsClaimed(IGoal goal, ISeason season) =>
        Due<NumGoalsClaimedPlotpointSequence>(scene => scene.IsForGoal(goal, season));

    public ManualTriggerPlotpointSequence? GetTriggerForSequenceId(string sequenceId) =>
        Due<ManualTriggerPlotpointSequence>(scene => scene.id == sequenceId);

    private T? Due<T>(Func<T, bool> fits)
        where T : PlotpointSequence =>
        currSeasonsSequences.OfType<T>().FirstOrDefault(fits) is { } first && IfPlotpointSeqNotPlayed(first) ? first : null;
}
