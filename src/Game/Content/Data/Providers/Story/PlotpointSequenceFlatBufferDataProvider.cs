namespace Vantor;

public abstract class PlotpointSequenceFlatBufferDataProvider<T>(Func<Row<T>, string, int, string[], T> create)
    : FlatBufferDataProvider<T>(row =>
    {
        // The kind says what triggers the scene; the file repeats it.
        row.Enum(1, scene => scene.triggerType, PlotpointTriggerBuffer.EpisodeStart);
        return create(
            row,
            row.Text(0, scene => scene.id),
            row.Byte(2, scene => scene.plotpointFormat),
            row.Texts(3, scene => scene.frameDataIds)
        );
    })
    where T : VantorPlotpointSequenceData;
