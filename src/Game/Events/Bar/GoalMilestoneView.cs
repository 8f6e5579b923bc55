using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The check mark on a prize that is won.</summary>
public sealed class GoalMilestoneView : ViewTemplate
{
    [Authored]
    private SceneObject goalCompleteObject = null!;

    private GoalMilestoneState goalMilestoneState;

    public void Init(bool completed) =>
        ChangeMilestoneState(completed ? GoalMilestoneState.Complete : GoalMilestoneState.Inactive);

    public void ChangeMilestoneState(GoalMilestoneState state)
    {
        goalMilestoneState = state;
        UpdateDisplay();
    }

    public void UpdateDisplay()
    {
        if (!Enum.IsDefined(goalMilestoneState))
            Debug.LogError("Invalid GoalMilestoneState!");
        else if (goalMilestoneState != GoalMilestoneState.Current)
            goalCompleteObject.IsActiveSelf = goalMilestoneState == GoalMilestoneState.Complete;
    }
}
