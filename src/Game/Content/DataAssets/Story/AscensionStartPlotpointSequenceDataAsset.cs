/*
 * Wraps the plotpoint sequence record for an ascension's start; a reset copies it.
 */
namespace Vantor;

public sealed class AscensionStartPlotpointSequenceDataAsset(AscensionStartPlotpointSequenceData record)
    : PlotpointSequenceDataAsset<AscensionStartPlotpointSequenceData>(record);
