/*
 * Wraps the plotpoint sequence record for a number of claimed milestones.
 */
namespace Vantor;

public sealed class NumMilestoneClaimedPlotpointSequenceDataAsset(NumMilestoneClaimedPlotpointSequenceData record)
    : PlotpointSequenceDataAsset<NumMilestoneClaimedPlotpointSequenceData>(record);
