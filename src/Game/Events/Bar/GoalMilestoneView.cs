using Tessaro.Engine;

namespace Vantor;

public enum GoalMilestoneState
{
    Inactive = 0,
    Current = 1,
    Complete = 2,
}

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
            Log.Error("Invalid GoalMilestoneState!");
        else if (goalMilestoneState != GoalMilestoneState.Current)
        {
            goalCompleteObject.IsActiveSelf = goalMilestoneState == GoalMilestoneState.Complete;
            spriteRenderer.Object.IsActiveSelf = !goalCompleteObject.IsActiveSelf;
        }
    }
}

[Authored]
public sealed class GoalMilestoneViewData : ViewDataTemplate
{
    /// <summary>Marks a prize that is still to be won.</summary>
    public Picture inactiveMilestoneSprite = null!;
}
