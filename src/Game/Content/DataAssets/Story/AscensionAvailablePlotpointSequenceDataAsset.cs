/*
 * Wraps the plotpoint sequence record for an available ascension; a reset copies it.
 */
namespace Vantor;

public sealed class AscensionAvailablePlotpointSequenceDataAsset(AscensionAvailablePlotpointSequenceData record)
    : PlotpointSequenceDataAsset<AscensionAvailablePlotpointSequenceData>(record);
