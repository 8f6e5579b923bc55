/*
 * Builds scenes tied to a claimed-milestone number, read from byte slot 4 after the common fields.
 */
namespace Vantor;

public sealed class NumMilestoneClaimedPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<NumMilestoneClaimedPlotpointSequenceData>(
        (row, id, format, frames) => new(id, format, frames, row.Byte(4, scene => scene.numMilestone))
    );
