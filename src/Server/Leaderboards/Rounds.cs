namespace Vantor.Server;

/// <summary>What the leaderboards need to know of an event's round.</summary>
internal static class Rounds
{
    /// <summary>The round's boards are stored under it, one for each tier.</summary>
    public static string BoardKey(this EventRound round) => $"{round.ContentId}.{round.Id}";

    /// <summary>Names the round at the hosted backend, in 32 bits: its start in minutes since 1970.</summary>
    public static int Version(this EventRound round) => (int)(round.Id / TimeSpan.SecondsPerMinute);

    /// <summary>From 0 at the round's start to 1 at its end.</summary>
    public static double ShareGone(this EventRound round, DateTime now) =>
        now >= round.End ? 1 : Math.Max(0, (now - round.Start) / (round.End - round.Start));
}
