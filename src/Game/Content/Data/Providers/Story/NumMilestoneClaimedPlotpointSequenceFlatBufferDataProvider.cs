namespace Vantor;

public sealed class NumMilestoneClaimedPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<NumMilestoneClaimedPlotpointSequenceData>(
        (row, scene) => scene.numMilestone = row.Byte(4, scene => scene.numMilestone)
    );
