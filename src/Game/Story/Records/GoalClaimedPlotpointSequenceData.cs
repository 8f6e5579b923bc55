namespace Vantor;

/// <summary>When a goal is claimed.</summary>
public sealed class GoalClaimedPlotpointSequenceData(
    string id = "",
    int plotpointFormat = 0,
    string[]? frameDataIds = null,
    int slotIndex = 0,
    int goalIndex = 0
) : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    public GoalClaimedPlotpointSequenceData(GoalClaimedPlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.GoalClaimed;

    /// <summary>The goal slot, and the goal's place in it.</summary>
    public int slotIndex { get; set; } = slotIndex;

    public int goalIndex { get; set; } = goalIndex;

    public static GoalClaimedPlotpointSequenceData Create() => new(NewId.Text());
}
