/*
 * Base for list rows that hide by switching their scene object off, with isHidden read from that
 * same switch.
 */
namespace Vantor;

public abstract class LeaderboardListingBase : ViewTemplate, ILeaderboardListingView
{
    public bool isHidden => !Object.IsActiveSelf;

    public void Hide() => Object.IsActiveSelf = false;

    public virtual void Show() => Object.IsActiveSelf = true;
}
