/*
 * Builds scenes tied to a number of claimed goals, read from byte slot 4.
 */
namespace Vantor;

public sealed class NumGoalsClaimedPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<NumGoalsClaimedPlotpointSequenceData>(
        (row, id, format, frames) => new(id, format, frames, row.Byte(4, scene => scene.numGoals))
    );
