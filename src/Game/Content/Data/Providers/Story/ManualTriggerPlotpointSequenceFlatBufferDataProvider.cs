namespace Vantor;

public sealed class ManualTriggerPlotpointSequenceFlatBufferDataProvider
    : PlotpointSequenceFlatBufferDataProvider<ManualTriggerPlotpointSequenceData>;
