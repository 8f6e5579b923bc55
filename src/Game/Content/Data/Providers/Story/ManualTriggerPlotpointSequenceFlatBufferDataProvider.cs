using Tessaro.Services.Plotpoints;

namespace Vantor;

public sealed class ManualTriggerPlotpointSequenceFlatBufferDataProvider
    : PlotpointSequenceFlatBufferDataProvider<ManualTriggerPlotpointSequenceData>;
