namespace Vantor;

public abstract class PlotpointSequenceFlatBufferDataProvider<T>(Action<Row<T>, T>? more = null)
    : FlatBufferDataProvider<T>(row => Read(row, more))
    where T : VantorPlotpointSequenceData, new()
{
    private static T Read(Row<T> row, Action<Row<T>, T>? more)
    {
        // The kind says what triggers the scene; the file repeats it.
        row.Enum(1, scene => scene.triggerType, PlotpointTriggerBuffer.EpisodeStart);
        var scene = new T
        {
            id = row.Text(0, scene => scene.id),
            plotpointFormat = row.Byte(2, scene => scene.plotpointFormat),
            frameDataIds = row.Texts(3, scene => scene.frameDataIds),
        };
        more?.Invoke(row, scene);
        return scene;
    }
}
