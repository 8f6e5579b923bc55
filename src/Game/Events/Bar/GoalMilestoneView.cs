using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The mark on a prize: a padlock until it is won, then a check mark.</summary>
public sealed class GoalMilestoneView : ViewTemplate
{
    [Authored]
    private SceneObject goalCompleteObject = null!;

    private GoalMilestoneState goalMilestoneState;

    [Authored]
    public Sprite spriteRenderer { get; private set; } = null!;

    public void Init(GoalMilestoneViewData viewData, bool completed)
    {
        spriteRenderer.Picture = viewData.inactiveMilestoneSprite;
        ChangeMilestoneState(completed ? GoalMilestoneState.Complete : GoalMilestoneState.Inactive);
    }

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
        {
            goalCompleteObject.IsActiveSelf = goalMilestoneState == GoalMilestoneState.Complete;
            spriteRenderer.Object.IsActiveSelf = !goalCompleteObject.IsActiveSelf;
        }
    }
}
