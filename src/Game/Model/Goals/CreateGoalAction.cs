namespace Vantor;

/// <summary>Starts the goal of a slot: from now on it counts, towards the target as it is now.</summary>
public struct CreateGoalAction(ISeason season, IGoal goal, IUserData userData, ITimerService timerService) : IAction
{
    public string seasonId = season.seasonData.id;
    public string goalId = goal.goalData.id;
    public int slotIndex = goal.goalSequenceSavedData.slotIndex;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public readonly void Do()
    {
        var target = goal is IDynamicGoal dynamicGoal
            ? dynamicGoal.GenerateDynamicTargetProgression(userData)
            : goal.targetProgression;
        goal.goalSequenceSavedData.SetTargetProgression(target);
        goal.Activate();
        season.FireCreateGoal(goal, slotIndex);
    }
}

/// <summary>A goal whose target is worked out once, when it starts.</summary>
public interface IDynamicGoal : IGoal
{
    double GenerateDynamicTargetProgression(IUserData userData);
}
