using Tessaro.Services.Plotpoints;

namespace Vantor;

public sealed class AscensionAvailablePlotpointSequenceFlatBufferDataProvider
    : PlotpointSequenceFlatBufferDataProvider<AscensionAvailablePlotpointSequenceData>;
