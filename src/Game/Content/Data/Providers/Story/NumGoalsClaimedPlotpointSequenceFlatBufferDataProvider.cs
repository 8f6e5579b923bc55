namespace Vantor;

public sealed class NumGoalsClaimedPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<NumGoalsClaimedPlotpointSequenceData>(
        (row, scene) => scene.numGoals = row.Byte(4, scene => scene.numGoals)
    );
