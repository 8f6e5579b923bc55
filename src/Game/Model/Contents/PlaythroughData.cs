namespace Vantor;

/// <summary>One season slot: which season it plays on which of its playthroughs.</summary>
public struct PlaythroughData(PlaythroughSeasonPair[] playthroughSeasonPairs)
{
    public PlaythroughSeasonPair[] playthroughSeasonPairs = playthroughSeasonPairs;
}
