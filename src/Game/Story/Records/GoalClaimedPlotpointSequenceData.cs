namespace Vantor;

/// <summary>When a goal is claimed.</summary>
public sealed class GoalClaimedPlotpointSequenceData : VantorPlotpointSequenceData
{
    public GoalClaimedPlotpointSequenceData() { }

    public GoalClaimedPlotpointSequenceData(GoalClaimedPlotpointSequenceData other)
        : base(other) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.GoalClaimed;

    /// <summary>The goal slot, and the goal's place in it.</summary>
    public int slotIndex { get; set; }

    public int goalIndex { get; set; }

    public static GoalClaimedPlotpointSequenceData Create() => new() { id = NewId.Text() };
}
