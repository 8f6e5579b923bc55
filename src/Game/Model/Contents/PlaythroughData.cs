namespace Vantor;

/// <summary>One season slot: which season it plays on which of its playthroughs.</summary>
[DataProviderGenerator]
public struct PlaythroughData(PlaythroughSeasonPair[] playthroughSeasonPairs)
{
    [CSVDataProviderProperty, FlatBufferProviderProperty]
    public PlaythroughSeasonPair[] playthroughSeasonPairs = playthroughSeasonPairs;
}
