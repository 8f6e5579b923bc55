namespace Vantor;

/// <summary>The season that a slot plays once it has been completed <c>playthrough</c> times.</summary>
[DataProviderGenerator]
public struct PlaythroughSeasonPair(int playthrough, string seasonDataId)
{
    [CSVDataProviderProperty, FlatBufferProviderProperty]
    public int playthrough = playthrough;

    [CSVDataProviderProperty("Episode"), FlatBufferProviderProperty, GuidReference(typeof(ISeasonData))]
    public string seasonDataId = seasonDataId;
}

/// <summary>One season slot: which season it plays on which of its playthroughs.</summary>
[DataProviderGenerator]
public struct PlaythroughData(PlaythroughSeasonPair[] playthroughSeasonPairs)
{
    [CSVDataProviderProperty, FlatBufferProviderProperty]
    public PlaythroughSeasonPair[] playthroughSeasonPairs = playthroughSeasonPairs;
}
