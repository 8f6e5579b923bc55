namespace Vantor;

public sealed class GoalReadyToClaimPlotpointSequence(GoalReadyToClaimPlotpointSequenceData record) : PlotpointSequence(record)
{
    public bool IsForGoal(IGoal goal) =>
        (goal.goalSequenceSavedData.slotIndex, goal.goalSequenceSavedData.goalIndex) == (record.slotIndex, record.goalIndex);

    /// <summary>A tutorial switches things on, so it also plays for a player who was quicker and has claimed the goal.</summary>
    protected override void Watch(ISeason season) =>
        TriggerWhen(() =>
            (season.goals[record.slotIndex] is { canClaim: true } goal && IsForGoal(goal))
            || (isTutorial && season.seasonSavedData.goalSequenceSavedData[record.slotIndex].goalIndex > record.goalIndex)
        );
}
