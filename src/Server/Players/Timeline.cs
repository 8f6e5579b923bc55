namespace Vantor.Server;

/// <summary>When the server heard of a player, and so between which times the actions of the next batch can have happened.</summary>
internal sealed class Timeline(Player player, Times times)
{
    private const string LastCall = "lastCall";
    private const string LatestCall = "latestCall";
    private const string LastBatch = "lastBatch";
    private const string BatchBefore = "batchBefore";

    /// <summary>The game's clock follows the server's, with some delay.</summary>
    private static readonly TimeSpan LargestDrift = TimeSpan.FromMinutes(2);

    /// <summary>Calls that arrive together may be answered in another order, which is no change of the clock.</summary>
    private static readonly TimeSpan SmallestSetback = TimeSpan.FromSeconds(5);

    /// <summary>After a setback the game plays on in the old time until a reply tells it.</summary>
    private static readonly TimeSpan TimeToNotice = TimeSpan.FromMinutes(1);

    /// <summary>
    /// No action of the coming batch is older: the game sends a batch only when the one before was answered. The arrival of
    /// the last batch says nothing, since it may have been on its way for hours while the device slept.
    /// </summary>
    public DateTime NotBefore(DateTime now) => times[BatchBefore] is { } before && before < now ? before : now;

    /// <summary>The nearest time to the one that the game states at which an action of the coming batch can have happened.</summary>
    public DateTime Limit(DateTime stated, DateTime now)
    {
        var earliest = NotBefore(now) - LargestDrift;
        var latest = Later(times[LatestCall], now) + LargestDrift;
        return stated < earliest ? earliest
            : stated > latest ? latest
            : stated;
    }

    /// <summary>When the server's clock was set back, the game's schemes produce the same stretch of time again, and are paid for it.</summary>
    public void NoteCall(DateTime now)
    {
        var setback = (times[LastCall] ?? now) - now;
        if (setback >= SmallestSetback)
        {
            player.PaidUntil.MoveBack(setback + TimeToNotice);
            times[LastBatch] = Earlier(times[LastBatch], now);
            times[BatchBefore] = Earlier(times[BatchBefore], now);
        }

        if (setback <= TimeSpan.Zero || setback >= SmallestSetback)
            times[LastCall] = now;
        times[LatestCall] = Later(times[LatestCall], now);
    }

    /// <param name="beginsContent">the game does nothing before it has the answer to such a batch</param>
    public void NoteBatch(DateTime now, bool beginsContent)
    {
        times[BatchBefore] = beginsContent ? now : times[LastBatch];
        times[LastBatch] = now;
    }

    private static DateTime Earlier(DateTime? known, DateTime now) => known < now ? known.Value : now;

    private static DateTime Later(DateTime? known, DateTime now) => known > now ? known.Value : now;
}
