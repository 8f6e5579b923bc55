namespace Vantor;

public sealed class GoalClaimedPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<GoalClaimedPlotpointSequenceData>(
        (row, scene) =>
        {
            scene.slotIndex = row.Byte(4, scene => scene.slotIndex);
            scene.goalIndex = row.Byte(5, scene => scene.goalIndex);
        }
    );
