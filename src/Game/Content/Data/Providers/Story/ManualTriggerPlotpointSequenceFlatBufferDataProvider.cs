/*
 * Builds manually triggered scenes from the common sequence fields, reading no further slots.
 */
namespace Vantor;

public sealed class ManualTriggerPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<ManualTriggerPlotpointSequenceData>(
        (_, id, format, frames) => new(id, format, frames)
    );
