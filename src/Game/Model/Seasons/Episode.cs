using Tessaro.Core;

namespace Vantor;

/// <summary>A season of the game: a chapter of its story, whose goals also pay crates.</summary>
public sealed partial class Episode : Season
{
    private readonly HashSet<IGoal> goalsWaitingForCrates = [];
    private PlotpointSequenceControllerData? cachedPlotpointSequenceControllerData;

    public Episode(SeasonParameters parameters)
        : base(parameters) =>
        episodeData =
            parameters.seasonData as EpisodeData
            ?? throw new ArgumentException($"[{nameof(Episode)}] Episode initialized without type EpisodeData");

    /// <summary>The season is about to end, and pays this.</summary>
    public event Action<RewardResult[]>? onAscendReceivedData;

    /// <summary>A goal pays: the reward's id, what it pays, and whether that comes out of a crate.</summary>
    public event Action<string, RewardResult[], bool>? onClaimGoalReceivedData;

    /// <summary>The crate that a goal pays could not be filled; the goal can be claimed again.</summary>
    public event Action<IGoal>? onClaimGoalFailed;

    /// <summary>The story is ready to be told.</summary>
    public event Action? onPlotpointsLoaded;

    public EpisodeData episodeData { get; }

    /// <summary>The player began the episode since the game was started.</summary>
    public bool startedThisSession { get; set; }

    public bool isFinishedLoadingPlotpoints { get; set; }

    public int currentPlaythrough => ((VantorContent)content!).currentPlaythrough;

    private VantorRewardManager vantorRewardManager => (VantorRewardManager)rewardManager;

    public override void LoadSeason(IContent content, ITimerService timerService)
    {
        base.LoadSeason(content, timerService);

        if (actionManager is not BackendActionManager queue)
            return;

        queue.ResumeProcessing();
        queue.ForceProcessQueue(null);
    }

    public void LoadPlotpoints()
    {
        LoadScenes();
        isFinishedLoadingPlotpoints = true;
        onPlotpointsLoaded?.Invoke();
    }

    public bool HasPlotpointSequences() =>
        TryLoadPlotpointSequenceControllerData() && cachedPlotpointSequenceControllerData!.sequenceIds.Length > 0;

    /// <returns>Whether the season has a record that lists its scenes.</returns>
    public bool TryLoadPlotpointSequenceControllerData()
    {
        var id = episodeData.plotpointSequenceControllerId;
        if (dataManager.HasData<PlotpointSequenceControllerData>(id))
            cachedPlotpointSequenceControllerData ??= dataManager.GetData<PlotpointSequenceControllerData>(id);

        return cachedPlotpointSequenceControllerData is not null;
    }

    public override void ClaimGoal(IGoal goal) => ClaimRewardAction(goal, false, null);

    public void ClaimGoal(IGoal goal, RewardPayoutHandler? handler, bool isGachaBeingClaimed) =>
        ClaimRewardAction(goal, isGachaBeingClaimed, handler);

    /// <param name="goal">the goal to claim</param>
    /// <param name="isGachaBeingClaimed">
    /// a crate opens on screen; the screen that shows it then makes the slot's next goal
    /// </param>
    /// <param name="handler">receives what it pays, unless a crate shows that</param>
    public void ClaimRewardAction(IGoal goal, bool isGachaBeingClaimed, RewardPayoutHandler? handler)
    {
        if (!CanClaim(goal) || goalsWaitingForCrates.Contains(goal))
            return;

        var rewardId = goal.goalData.rewardId;
        if (string.IsNullOrEmpty(rewardId) || rewardManager.GetReward(rewardId) is not VantorGachaReward crate)
        {
            Claim(goal, [], handler, isGachaBeingClaimed);
            return;
        }

        goalsWaitingForCrates.Add(goal);
        crate.DrawWithLoader(true, 1, results =>
        {
            goalsWaitingForCrates.Remove(goal);
            if (!CanClaim(goal))
                return;

            if (results is null)
                onClaimGoalFailed?.Invoke(goal);
            else
                Claim(goal, results, handler, isGachaBeingClaimed);
        });
    }

    public override void BeginAscend() => BeginAscendAction(null);

    /// <param name="handler">receives what the season pays at its end</param>
    public void BeginAscendAction(RewardPayoutHandler? handler)
    {
        if (!CanAscend() || content is null)
            return;

        var action = new VantorAscendAction(
            timerService,
            content,
            this,
            currencyManager,
            Economy,
            GetAscensionReward(),
            rewardManager,
            (VantorUserData)userData
        );
        action.ConnectExposer(payload => HandleAscendResponse(payload, handler));

        foreach (var scheme in businesses.OfType<VantorScheme>())
            scheme.StopAutomation();
        MobileAnalytics.LogEvent("level_complete");
        if (seasonData.id == VantorContent.FTUE_EPISODE_ID)
            MobileAnalytics.LogEvent("tutorial_complete");

        // The server gets the end of this season together with the beginning of the next.
        (actionManager as BackendActionManager)?.StopProcessing();
        actionManager.QueueAction(action);
    }

    public void HandleAscendResponse(AscendResponsePayload payload, RewardPayoutHandler? handler)
    {
        onAscendReceivedData?.Invoke(payload.rewards);
        handler?.Invoke(payload.rewards);
    }

    public void HandleClaimGoalResponse(string rewardId, GoalRewardPayload payload, RewardPayoutHandler? handler)
    {
        onClaimGoalReceivedData?.Invoke(rewardId, payload.rewards, payload.isGacha);
        if (!payload.isGacha)
            handler?.Invoke(payload.rewards);
    }

    /// <summary>The game server moves the progress or the target of a goal.</summary>
    public void ApplyServerCorrection(string id, int slotIndex, int goalIndex, double value)
    {
        var slot = Array.Find(seasonSavedData.goalSequenceSavedData, slot =>
            slot.slotIndex == slotIndex && slot.goalIndex == goalIndex
        );
        if (id == SeasonSavedData.GOAL_PROGRESSION)
            slot?.SetProgression(slot.progression + value);
        else if (id == SeasonSavedData.GOAL_TARGET_PROGRESSION)
            slot?.SetTargetProgression(slot.dynamicTargetProgression + value);
    }

    /// <summary>Asks the server for new results for all crates.</summary>
    public void RefreshAllGachaDicebags()
    {
        foreach (var crate in vantorRewardManager.GetAllGachaRewards().Values)
            ((VantorGachaRewardData)crate.rewardData).ForceRequestNewDicebag?.Invoke();
    }

    protected override bool Qualifies(IBusiness scheme) =>
        scheme is VantorScheme vantorScheme && vantorScheme.MeetsBothBuyUnlockRequirements();

    private void Claim(IGoal goal, RewardResult[] crateResults, RewardPayoutHandler? handler, bool isGachaBeingClaimed)
    {
        var action = new VantorClaimGoalAction(this, goal, currencyManager, vantorRewardManager, timerService, crateResults);
        action.ConnectExposer(payload => HandleClaimGoalResponse(goal.goalData.rewardId, payload, handler));
        actionManager.QueueAction(action);

        if (!isGachaBeingClaimed)
            CreateGoal(goal.goalSequenceSavedData.slotIndex);
    }
}
