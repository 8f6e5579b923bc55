using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class GoalMilestoneViewData : ViewDataTemplate
{
    /// <summary>Marks a prize that is still to be won.</summary>
    public Picture inactiveMilestoneSprite = null!;
}
