namespace Vantor;

/// <summary>When a goal becomes claimable.</summary>
public sealed class GoalReadyToClaimPlotpointSequenceData : VantorPlotpointSequenceData
{
    public GoalReadyToClaimPlotpointSequenceData() { }

    public GoalReadyToClaimPlotpointSequenceData(GoalReadyToClaimPlotpointSequenceData other)
        : base(other) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.GoalReadyToClaim;

    /// <summary>The goal slot, and the goal's place in it.</summary>
    public int slotIndex { get; set; }

    public int goalIndex { get; set; }

    public static GoalReadyToClaimPlotpointSequenceData Create() => new() { id = NewId.Text() };
}
