/*
 * Wraps the plotpoint sequence record for manual triggering; a reset copies it.
 */
namespace Vantor;

public sealed class ManualTriggerPlotpointSequenceDataAsset(ManualTriggerPlotpointSequenceData record)
    : PlotpointSequenceDataAsset<ManualTriggerPlotpointSequenceData>(record);
