namespace Vantor;

/// <summary>When a milestone of the running event is complete, this one or a later.</summary>
public sealed class NumMilestoneClaimedPlotpointSequenceData : VantorPlotpointSequenceData
{
    public NumMilestoneClaimedPlotpointSequenceData() { }

    public NumMilestoneClaimedPlotpointSequenceData(NumMilestoneClaimedPlotpointSequenceData other)
        : base(other) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.NumMilestoneClaimed;

    public int numMilestone { get; set; }

    public static NumMilestoneClaimedPlotpointSequenceData Create() => new() { id = NewId.Text() };
}
