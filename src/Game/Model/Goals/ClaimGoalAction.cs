namespace Vantor;

public struct ClaimGoalAction(ISeason season, IGoal goal, IRewardManager rewardManager, ITimerService timerService) : IAction
{
    public int slotIndex = goal.goalSequenceSavedData.slotIndex;
    public string goalId = goal.goalData.id;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public readonly void Do()
    {
        if (!string.IsNullOrEmpty(goal.goalData.rewardId))
            rewardManager.ClaimReward(goal.goalData.rewardId);
        goal.goalSequenceSavedData.Claim();
        goal.Claim();
        season.FireClaimGoal(goal);
    }
}
