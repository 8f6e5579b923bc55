/*
 * Pairs a playthrough number at slot 0 with a season id at 1.
 */
namespace Vantor;

public sealed class PlaythroughSeasonPairFlatBufferDataProvider()
    : FlatBufferDataProvider<PlaythroughSeasonPair>(row =>
        new(row.Int(0, pair => pair.playthrough), row.Text(1, pair => pair.seasonDataId))
    );
