/*
 * Builds episode-start scenes from the common sequence fields, reading no further slots.
 */
namespace Vantor;

public sealed class EpisodeStartPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<EpisodeStartPlotpointSequenceData>(
        (_, id, format, frames) => new(id, format, frames)
    );
