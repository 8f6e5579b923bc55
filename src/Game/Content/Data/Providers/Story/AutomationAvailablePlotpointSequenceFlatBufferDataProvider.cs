namespace Vantor;

public sealed class AutomationAvailablePlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<AutomationAvailablePlotpointSequenceData>(
        (row, scene) => scene.businessId = row.Text(4, scene => scene.businessId)
    );
