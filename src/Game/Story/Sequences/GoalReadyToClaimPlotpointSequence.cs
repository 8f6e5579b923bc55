namespace Vantor;

public sealed class GoalReadyToClaimPlotpointSequence(GoalReadyToClaimPlotpointSequenceData record) : PlotpointSequence(record)
{
    public bool IsForGoal(IGoal goal) =>
        (goal.goalSequenceSavedData.slotIndex, goal.goalSequenceSavedData.goalIndex) == (record.slotIndex, record.goalIndex);

    /// <summary>Tutorials unlock parts of the game, so one also plays if the player has already claimed the goal.</summary>
    protected override void Watch(ISeason season) =>
        TriggerWhen(() =>
            (season.goals[record.slotIndex] is { canClaim: true } goal && IsForGoal(goal))
            || (isTutorial && season.seasonSavedData.goalSequenceSavedData[record.slotIndex].goalIndex > record.goalIndex)
        );
}
