using Tessaro.Services.Plotpoints;

namespace Vantor;

public sealed class EpisodeStartPlotpointSequenceFlatBufferDataProvider
    : PlotpointSequenceFlatBufferDataProvider<EpisodeStartPlotpointSequenceData>;
