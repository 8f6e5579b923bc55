namespace Vantor;

public sealed class SchemeAvailablePlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<SchemeAvailablePlotpointSequenceData>(
        (row, scene) => scene.businessId = row.Text(4, scene => scene.businessId)
    );
