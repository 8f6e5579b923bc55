/*
 * Builds automation-available scenes, adding a business id from slot 4 to the common fields.
 */
namespace Vantor;

public sealed class AutomationAvailablePlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<AutomationAvailablePlotpointSequenceData>(
        (row, id, format, frames) => new(id, format, frames, row.Text(4, scene => scene.businessId))
    );
