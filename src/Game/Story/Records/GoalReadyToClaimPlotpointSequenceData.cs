namespace Vantor;

/// <summary>When a goal becomes claimable.</summary>
public sealed class GoalReadyToClaimPlotpointSequenceData : VantorPlotpointSequenceData
{
    public override PlotpointTrigger triggerType => PlotpointTrigger.GoalReadyToClaim;

    /// <summary>The goal slot, and the goal's place in it.</summary>
    public int slotIndex { get; set; }

    public int goalIndex { get; set; }
}
