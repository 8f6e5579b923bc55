namespace Vantor;

public sealed class AscensionStartPlotpointSequenceFlatBufferDataProvider
    : PlotpointSequenceFlatBufferDataProvider<AscensionStartPlotpointSequenceData>;
