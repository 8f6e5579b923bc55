/*
 * Builds ascension-available scenes from the common sequence fields, reading no further slots.
 */
namespace Vantor;

public sealed class AscensionAvailablePlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<AscensionAvailablePlotpointSequenceData>(
        (_, id, format, frames) => new(id, format, frames)
    );
