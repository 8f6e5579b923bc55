using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class PlaythroughSeasonPairCSVTreeDataProvider()
    : CSVTreeDataProvider<PlaythroughSeasonPair>(Int("playthrough"), Id("seasonDataId", "Episode"));
