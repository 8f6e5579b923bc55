namespace Vantor;

public sealed class GoalClaimedPlotpointSequence(GoalClaimedPlotpointSequenceData record) : PostRewardPlotpointSequence(record)
{
    /// <param name="isGoalClaimed">True if the slot is already at its next goal.</param>
    public bool IsForGoal(IGoal goal, bool isGoalClaimed) =>
        goal.goalSequenceSavedData.slotIndex == record.slotIndex
        && goal.goalSequenceSavedData.goalIndex == record.goalIndex + (isGoalClaimed ? 1 : 0);

    /// <summary>
    /// Tutorials unlock parts of the game. One that was missed because the game ended right after the claim is played later.
    /// </summary>
    protected override void Watch(ISeason season)
    {
        if (isTutorial && season.seasonSavedData.goalSequenceSavedData[record.slotIndex].goalIndex > record.goalIndex)
            TriggerWhen(() => true);
    }
}
