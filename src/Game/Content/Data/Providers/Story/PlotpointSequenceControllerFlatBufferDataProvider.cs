namespace Vantor;

public sealed class PlotpointSequenceControllerFlatBufferDataProvider()
    : FlatBufferDataProvider<PlotpointSequenceControllerData>(row =>
        new() { id = row.Text(0, controller => controller.id), sequenceIds = row.Texts(1, controller => controller.sequenceIds) }
    );
