namespace Vantor.Server;

/// <summary>One run of an event, from its announcement to its end.</summary>
internal sealed record EventRound(string ContentId, DateTime Announced, DateTime Start, DateTime End, string RequiredEpisodeId)
{
    /// <summary>Tells the rounds of an event apart: the start in seconds since 1970.</summary>
    public long Id => Seconds(Start);

    public bool RunsAt(DateTime time) => Start <= time && time < End;

    public static long Seconds(DateTime time) => GameServer.Milliseconds(time) / 1000;
}
