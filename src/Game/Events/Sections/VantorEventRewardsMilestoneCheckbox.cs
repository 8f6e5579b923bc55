using Tessaro.Engine;

namespace Vantor;

/// <summary>A check mark for a prize that is won, a padlock for one that isn't.</summary>
public sealed class VantorEventRewardsMilestoneCheckbox : Component
{
    [Authored]
    private SceneObject @checked = null!;

    [Authored]
    private SceneObject @unchecked = null!;

    public void SetState(bool isChecked) => (@checked.IsActiveSelf, @unchecked.IsActiveSelf) = (isChecked, !isChecked);
}
