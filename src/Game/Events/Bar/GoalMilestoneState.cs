namespace Vantor;

public enum GoalMilestoneState
{
    Inactive = 0,
    Current = 1,
    Complete = 2,
}
