/*
 * Wraps the plotpoint sequence record for a claimable goal; a reset copies it.
 */
namespace Vantor;

public sealed class GoalReadyToClaimPlotpointSequenceDataAsset(GoalReadyToClaimPlotpointSequenceData record)
    : PlotpointSequenceDataAsset<GoalReadyToClaimPlotpointSequenceData>(record);
