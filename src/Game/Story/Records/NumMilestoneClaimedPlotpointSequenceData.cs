namespace Vantor;

/// <summary>When a milestone of the running event is complete, this one or a later.</summary>
public sealed class NumMilestoneClaimedPlotpointSequenceData(
    string id = "",
    int plotpointFormat = 0,
    string[]? frameDataIds = null,
    int numMilestone = 0
) : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    public NumMilestoneClaimedPlotpointSequenceData(NumMilestoneClaimedPlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.NumMilestoneClaimed;

    public int numMilestone { get; set; } = numMilestone;

    public static NumMilestoneClaimedPlotpointSequenceData Create() => new(NewId.Text());
}
