namespace Vantor;

/// <summary>When a goal is claimed.</summary>
public sealed class GoalClaimedPlotpointSequenceData : VantorPlotpointSequenceData
{
    public override PlotpointTrigger triggerType => PlotpointTrigger.GoalClaimed;

    /// <summary>The goal slot, and the goal's place in it.</summary>
    public int slotIndex { get; set; }

    public int goalIndex { get; set; }
}
