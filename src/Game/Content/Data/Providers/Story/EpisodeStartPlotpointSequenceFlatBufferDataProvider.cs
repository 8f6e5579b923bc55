namespace Vantor;

public sealed class EpisodeStartPlotpointSequenceFlatBufferDataProvider
    : PlotpointSequenceFlatBufferDataProvider<EpisodeStartPlotpointSequenceData>;
