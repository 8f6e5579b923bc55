using System.Collections;
using Tessaro.Engine;

namespace Vantor;

public static class PlotpointSequenceKinds
{
    /// <summary>The scene that plays a record.</summary>
    public static PlotpointSequence CreateController(this IPlotpointSequenceData data) =>
        data switch
        {
            EpisodeStartPlotpointSequenceData record => new EpisodeStartPlotpointSequence(record),
            GoalReadyToClaimPlotpointSequenceData record => new GoalReadyToClaimPlotpointSequence(record),
            GoalClaimedPlotpointSequenceData record => new GoalClaimedPlotpointSequence(record),
            NumGoalsClaimedPlotpointSequenceData record => new NumGoalsClaimedPlotpointSequence(record),
            SchemeAvailablePlotpointSequenceData record => new SchemeAvailablePlotpointSequence(record),
            AutomationAvailablePlotpointSequenceData record => new AutomationAvailablePlotpointSequence(record),
            AscensionAvailablePlotpointSequenceData record => new AscensionAvailablePlotpointSequence(record),
            AscensionStartPlotpointSequenceData record => new AscensionStartPlotpointSequence(record),
            ManualTriggerPlotpointSequenceData record => new ManualTriggerPlotpointSequence(record),
            NumMilestoneClaimedPlotpointSequenceData record => new NumMilestoneClaimedPlotpointSequence(record),
            _ => throw new NotImplementedException($"No scene plays a {data.GetType().Name}."),
        };
}

/// <summary>A season's title and opening. It is the first thing that the season shows.</summary>
public sealed class EpisodeStartPlotpointSequence(EpisodeStartPlotpointSequenceData record) : PlotpointSequence(record)
{
    protected override bool WaitsForWindows => false;

    protected override void Play(VantorPlotpoint player)
    {
        if (!isTutorial)
            player.PlayAudio(VantorAudioDataBase.EPISODE_START);
        base.Play(player);
    }
}

public sealed class GoalReadyToClaimPlotpointSequence(GoalReadyToClaimPlotpointSequenceData record) : PlotpointSequence(record)
{
    public bool IsForGoal(IGoal goal) =>
        (goal.goalSequenceSavedData.slotIndex, goal.goalSequenceSavedData.goalIndex) == (record.slotIndex, record.goalIndex);

    /// <summary>It also plays if the player has already claimed the goal.</summary>
    protected override void Watch(ISeason season) =>
        TriggerWhen(() =>
            (season.goals[record.slotIndex] is { canClaim: true } goal && IsForGoal(goal))
            || season.seasonSavedData.goalSequenceSavedData[record.slotIndex].goalIndex > record.goalIndex
        );
}

public sealed class GoalClaimedPlotpointSequence(GoalClaimedPlotpointSequenceData record) : PostRewardPlotpointSequence(record)
{
    /// <param name="isGoalClaimed">True if the slot is already at its next goal.</param>
    public bool IsForGoal(IGoal goal, bool isGoalClaimed) =>
        goal.goalSequenceSavedData.slotIndex == record.slotIndex
        && goal.goalSequenceSavedData.goalIndex == record.goalIndex + (isGoalClaimed ? 1 : 0);

    /// <summary>One that was missed because the game ended after the claim is played later.</summary>
    protected override void Watch(ISeason season)
    {
        if (season.seasonSavedData.goalSequenceSavedData[record.slotIndex].goalIndex > record.goalIndex)
            TriggerWhen(() => true);
    }
}

/// <summary>A scene that follows a claim: the rewards land first, and the new cards are shown.</summary>
public abstract class PostRewardPlotpointSequence(IPlotpointSequenceData data) : PlotpointSequence(data)
{
    private PresentationManager Presentations => services.presentationManager;

    /// <summary>What the new cards bring.</summary>
    private bool ShowsCardEffects =>
        isQueued
        && services.dialogManager.activeDialogCount == 0
        && Presentations.activePresentation is { presentationType: PresentationType.SchemeModifier };

    protected override IEnumerator AwaitTurn()
    {
        yield return BlockInputWhile(() => services.rewardAnimationManager.activeSequenceCount > 0, onTapped: null);
        lifetime.Run(LetClickSkipEffects());
        yield return new Until(() =>
            !Presentations.HasPresentationType(PresentationType.FloatingReward) && !Presentations.cardUnlockPresentationActive
        );
        Queue();
    }

    private IEnumerator LetClickSkipEffects()
    {
        while (isQueued)
        {
            if (ShowsCardEffects)
                yield return BlockInputWhile(() => ShowsCardEffects, SkipCardEffects);
            else
                yield return null;
        }
    }

    private void SkipCardEffects()
    {
        Presentations.RemovePresentationType(PresentationType.SchemeModifier);
        Presentations.ForceShowValidPresentations();
    }

    private IEnumerator BlockInputWhile(Func<bool> holds, Action? onTapped)
    {
        var blocking = lifetime.Nested();
        blocking.BlockInput(services, LayerNames.TutorialTop).Init(onTapped);
        yield return new Until(() => !holds());
        blocking.End();
    }
}

public sealed class NumGoalsClaimedPlotpointSequence(NumGoalsClaimedPlotpointSequenceData record)
    : PostRewardPlotpointSequence(record)
{
    /// <summary>Whether claiming this goal would reach the number.</summary>
    public bool IsForGoal(IGoal? goal, ISeason season) =>
        goal is not null && record.numGoals == season.seasonSavedData.GetNumberOfCompletedGoals() + 1;

    /// <summary>One that was missed because the game ended after the claim is played later.</summary>
    protected override void Watch(ISeason season)
    {
        lifetime.Follow(season, nameof(season.onClaimGoal), () =>
        {
            if (season.seasonSavedData.GetNumberOfCompletedGoals() == record.numGoals)
                Trigger();
        });
        if (season.seasonSavedData.GetNumberOfCompletedGoals() >= record.numGoals)
            TriggerWhen(() => true);
    }
}

/// <summary>Plays when the player can pay for a scheme.</summary>
public sealed class SchemeAvailablePlotpointSequence(SchemeAvailablePlotpointSequenceData record) : PlotpointSequence(record)
{
    protected override void Watch(ISeason season)
    {
        var scheme = (VantorScheme)season.GetBusiness(record.businessId);
        TriggerWhen(() => !scheme.businessSavedData.isPurchased && scheme.CanAfford() && scheme.MeetsBothBuyUnlockRequirements());
    }
}

/// <summary>Plays when a scheme's autopilot is on sale and the player can pay for it.</summary>
public sealed class AutomationAvailablePlotpointSequence(AutomationAvailablePlotpointSequenceData record)
    : PlotpointSequence(record)
{
    protected override void Watch(ISeason season)
    {
        var (scheme, saved) = (season.GetBusiness(record.businessId), services.screenController.content.vantorContentSavedData);
        TriggerWhen(() =>
            saved.automationEnabled
            && scheme.businessSavedData is { isPurchased: true, isAutomated: false }
            && scheme.CanAutomate()
        );
    }
}

/// <summary>Follows the claim that lights the season's dumpster button.</summary>
public sealed class AscensionAvailablePlotpointSequence(AscensionAvailablePlotpointSequenceData record)
    : PlotpointSequence(record)
{
    /// <summary>
    /// The season's last scene comes after those of the same claim, which take a frame to notice that they were missed. Only the window
    /// about the first fire waits for this one.
    /// </summary>
    protected override IEnumerator AwaitTurn()
    {
        yield return null;
        yield return new Until(() => WaitingScenes.All(scene => scene == this || scene is ManualTriggerPlotpointSequence));
        Queue();
    }
}

/// <summary>Plays in front of the fire that has just been lit. By then its season is gone, so it doesn't end with it.</summary>
public sealed class AscensionStartPlotpointSequence(AscensionStartPlotpointSequenceData record) : PlotpointSequence(record)
{
    protected override bool WaitsForWindows => false;

    protected override void Watch(ISeason season) => lifetime.Follow(season, nameof(season.onAscend), Trigger);
}

/// <summary>Follows the scene that asks for it by its id.</summary>
public sealed class ManualTriggerPlotpointSequence(ManualTriggerPlotpointSequenceData record) : PlotpointSequence(record)
{
    public string id => data.id;

    protected override bool WaitsForWindows => false;

    /// <summary>The first fire's window can't be left, so the player first collects what is done.</summary>
    private bool LeavesRewards =>
        services.screenController.currentEpisode is { } season
        && season.CanAscend()
        && season.goals.Any(goal => goal is { canClaim: true });

    /// <summary>One that was missed because the game ended after the scene that asks for it is played later.</summary>
    protected override void Watch(ISeason season)
    {
        var scenes = ((Episode)season).plotpointSequenceController!.currSeasonsSequences;
        if (scenes.Any(scene => scene.LeadsTo(id) && services.userData.HasPlotpointBeenViewed(scene.data.id)))
            TriggerWhen(() => true);
    }

    protected override IEnumerator AwaitTurn()
    {
        if (LeavesRewards)
            yield return new Until(() => !LeavesRewards && services.screenController is { isCalm: true, isOwingRewards: false });
        Queue();
    }
}

/// <summary>Plays at a milestone of the running event, once the player is at the fair.</summary>
public sealed class NumMilestoneClaimedPlotpointSequence(NumMilestoneClaimedPlotpointSequenceData record)
    : PlotpointSequence(record)
{
    protected override void Watch(ISeason season)
    {
        if (services.screenController.content.vantorEvent?.milestoneTrack is not { } track)
            return;

        if (track.activeMilestoneDisplayIndex > record.numMilestone)
            TriggerWhen(() => true);
        lifetime.Follow(track, nameof(track.onMilestoneComplete), (Milestone milestone) =>
        {
            if (milestone.displayIndex >= record.numMilestone)
                Trigger();
        });
    }

    /// <summary>One gain may bring several scenes, which come in the story's order.</summary>
    protected override IEnumerator AwaitTurn()
    {
        while (services.screenController.currentScreen != ScreenId.Scheme || WaitingScenes.Any(scene => scene.index < index))
            yield return null;
        Queue();
    }
}
