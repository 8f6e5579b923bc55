/*
 * Wraps the plotpoint sequence record for an episode's start; a reset copies it.
 */
namespace Vantor;

public sealed class EpisodeStartPlotpointSequenceDataAsset(EpisodeStartPlotpointSequenceData record)
    : PlotpointSequenceDataAsset<EpisodeStartPlotpointSequenceData>(record);
