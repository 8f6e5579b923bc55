/*
 * Moves a MilestoneTrack on when the action queue runs it, after a gain has filled the active
 * milestone.
 */
namespace Vantor;

public delegate void ActionMilestoneChanged(int newIndex);

/// <summary>Moves on to the next milestone. Its prize is paid after the event.</summary>
public sealed class VantorEventCompleteMilestoneAction(int activeIndex, MilestoneTrack milestoneTrack, ITimerService timerService)
    : IAction
{
    public int activeIndex = activeIndex;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    private event ActionMilestoneChanged? OnMilestoneChanged;

    /// <summary>
    /// Counts from the index captured at creation, not the track's current one: made at 2, it sets
    /// 3 however often it runs.
    /// </summary>
    public void Do() => milestoneTrack.SetMilestone(activeIndex + 1);

    public void ConnectExposer(ActionMilestoneChanged handler) => OnMilestoneChanged += handler;

    public void ExposeMilestoneChange(int newIndex)
    {
        OnMilestoneChanged?.Invoke(newIndex);
        // Handlers are dropped after one call and must connect again to hear more.
        OnMilestoneChanged = null;
    }
}
