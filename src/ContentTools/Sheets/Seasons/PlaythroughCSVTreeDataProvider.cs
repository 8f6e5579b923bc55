using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class PlaythroughCSVTreeDataProvider()
    : CSVTreeDataProvider<PlaythroughData>(
        ListOf<PlaythroughSeasonPair, PlaythroughSeasonPairCSVTreeDataProvider>("playthroughSeasonPairs")
    );
