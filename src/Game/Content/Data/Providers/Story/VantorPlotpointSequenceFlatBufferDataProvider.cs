/*
 * Reads a scene of any listed kind by taking a kind number from slot 0 and letting the matching
 * provider read slot 1.
 */
namespace Vantor;

/// <summary>A scene behind the number of its kind.</summary>
public sealed class VantorPlotpointSequenceFlatBufferDataProvider() : FlatBufferDataProvider<VantorPlotpointSequenceData>(Read)
{
    // The file numbers the kinds in this order, from 1.
    private static readonly (Type Record, FlatBufferDataProvider<VantorPlotpointSequenceData> Provider)[] Kinds =
    [
        Kind(new AscensionAvailablePlotpointSequenceFlatBufferDataProvider()),
        Kind(new AscensionStartPlotpointSequenceFlatBufferDataProvider()),
        Kind(new AutomationAvailablePlotpointSequenceFlatBufferDataProvider()),
        Kind(new EpisodeStartPlotpointSequenceFlatBufferDataProvider()),
        Kind(new GoalClaimedPlotpointSequenceFlatBufferDataProvider()),
        Kind(new GoalReadyToClaimPlotpointSequenceFlatBufferDataProvider()),
        Kind(new ManualTriggerPlotpointSequenceFlatBufferDataProvider()),
        Kind(new NumGoalsClaimedPlotpointSequenceFlatBufferDataProvider()),
        Kind(new SchemeAvailablePlotpointSequenceFlatBufferDataProvider()),
        Kind(new NumMilestoneClaimedPlotpointSequenceFlatBufferDataProvider()),
    ];

    /// <summary>
    /// Adapts the provider to the base record type so that different kinds fit in one array, and
    /// keeps the concrete type for lookup.
    /// </summary>
    private static (Type, FlatBufferDataProvider<VantorPlotpointSequenceData>) Kind<T>(FlatBufferDataProvider<T> provider)
        where T : VantorPlotpointSequenceData => (typeof(T), provider.As<VantorPlotpointSequenceData>());

    private static VantorPlotpointSequenceData Read(Row<VantorPlotpointSequenceData> row)
    {
        // The lambda matches the exact runtime type: an episode-start scene is at index 3, giving
        // 4. An unlisted type gives -1 + 1 = 0.
        var kind = (byte)row.Byte(0, scene => Array.FindIndex(Kinds, kind => kind.Record == scene.GetType()) + 1);
        // Zero and numbers above the table length, 10, are rejected before kind - 1 is used as an
        // index.
        return kind >= 1 && kind <= Kinds.Length
            ? row.Table(1, Kinds[kind - 1].Provider, scene => scene)
            : throw new UnknownRowException(
                $"Unable to log deserialized sequence data of type: {(PlotpointSequenceDataBuffer)kind}"
            );
    }
}
