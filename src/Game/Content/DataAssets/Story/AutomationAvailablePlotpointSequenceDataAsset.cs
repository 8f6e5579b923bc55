/*
 * Wraps the plotpoint sequence record for available automation; a reset copies it.
 */
namespace Vantor;

public sealed class AutomationAvailablePlotpointSequenceDataAsset(AutomationAvailablePlotpointSequenceData record)
    : PlotpointSequenceDataAsset<AutomationAvailablePlotpointSequenceData>(record);
