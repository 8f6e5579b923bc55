/*
 * Wraps the plotpoint sequence record for an available scheme; a reset copies it.
 */
namespace Vantor;

public sealed class SchemeAvailablePlotpointSequenceDataAsset(SchemeAvailablePlotpointSequenceData record)
    : PlotpointSequenceDataAsset<SchemeAvailablePlotpointSequenceData>(record);
