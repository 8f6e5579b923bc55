namespace Vantor;

/// <summary>The season that a slot plays once it has been completed <c>playthrough</c> times.</summary>
public struct PlaythroughSeasonPair(int playthrough, string seasonDataId)
{
    public int playthrough = playthrough;
    public string seasonDataId = seasonDataId;
}
