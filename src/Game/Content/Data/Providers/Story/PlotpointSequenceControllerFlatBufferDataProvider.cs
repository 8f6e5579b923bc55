/*
 * Reads a controller as an id plus the ids of its sequences.
 */
namespace Vantor;

public sealed class PlotpointSequenceControllerFlatBufferDataProvider()
    : FlatBufferDataProvider<PlotpointSequenceControllerData>(row =>
        new(row.Text(0, controller => controller.id), row.Texts(1, controller => controller.sequenceIds))
    );
