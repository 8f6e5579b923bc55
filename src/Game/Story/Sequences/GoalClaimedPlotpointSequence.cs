namespace Vantor;

public sealed class GoalClaimedPlotpointSequence(GoalClaimedPlotpointSequenceData record) : PostRewardPlotpointSequence(record)
{
    /// <param name="isGoalClaimed">The claim has moved the slot on already.</param>
    public bool IsForGoal(IGoal goal, bool isGoalClaimed) =>
        goal.goalSequenceSavedData.slotIndex == record.slotIndex
        && goal.goalSequenceSavedData.goalIndex == record.goalIndex + (isGoalClaimed ? 1 : 0);

    /// <summary>A tutorial switches things on, so it is made up for if the game ended between the claim and its start.</summary>
    protected override void Watch(ISeason season)
    {
        if (isTutorial && season.seasonSavedData.goalSequenceSavedData[record.slotIndex].goalIndex > record.goalIndex)
            TriggerWhen(() => true);
    }
}
