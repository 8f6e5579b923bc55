/*
 * Builds ascension-start scenes from the common sequence fields, reading no further slots.
 */
namespace Vantor;

public sealed class AscensionStartPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<AscensionStartPlotpointSequenceData>(
        (_, id, format, frames) => new(id, format, frames)
    );
