/*
 * Wraps a playthrough's season pairs at slot 0, using the pair provider.
 */
namespace Vantor;

public sealed class PlaythroughFlatBufferDataProvider()
    : FlatBufferDataProvider<PlaythroughData>(row =>
        new(row.Tables(0, new PlaythroughSeasonPairFlatBufferDataProvider(), playthrough => playthrough.playthroughSeasonPairs))
    );
