using Tessaro.Services.Plotpoints;

namespace Vantor;

public sealed class AscensionStartPlotpointSequenceFlatBufferDataProvider
    : PlotpointSequenceFlatBufferDataProvider<AscensionStartPlotpointSequenceData>;
