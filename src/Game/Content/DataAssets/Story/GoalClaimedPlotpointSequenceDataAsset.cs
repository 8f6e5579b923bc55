/*
 * Wraps the plotpoint sequence record for a claimed goal; a reset copies it.
 */
namespace Vantor;

public sealed class GoalClaimedPlotpointSequenceDataAsset(GoalClaimedPlotpointSequenceData record)
    : PlotpointSequenceDataAsset<GoalClaimedPlotpointSequenceData>(record);
