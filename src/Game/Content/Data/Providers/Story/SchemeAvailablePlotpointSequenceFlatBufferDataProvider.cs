/*
 * Builds scheme-available scenes, adding a business id from slot 4 to the common fields.
 */
namespace Vantor;

public sealed class SchemeAvailablePlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<SchemeAvailablePlotpointSequenceData>(
        (row, id, format, frames) => new(id, format, frames, row.Text(4, scene => scene.businessId))
    );
