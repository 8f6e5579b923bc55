/*
 * Wraps the plotpoint sequence record for a number of claimed goals.
 */
namespace Vantor;

public sealed class NumGoalsClaimedPlotpointSequenceDataAsset(NumGoalsClaimedPlotpointSequenceData record)
    : PlotpointSequenceDataAsset<NumGoalsClaimedPlotpointSequenceData>(record);
