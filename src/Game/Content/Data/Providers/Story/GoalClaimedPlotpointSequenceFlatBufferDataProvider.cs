/*
 * Builds goal-claimed scenes, adding slot and goal indexes from byte slots 4 and 5.
 */
namespace Vantor;

public sealed class GoalClaimedPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<GoalClaimedPlotpointSequenceData>(
        (row, id, format, frames) =>
            new(id, format, frames, row.Byte(4, scene => scene.slotIndex), row.Byte(5, scene => scene.goalIndex))
    );
