using System.Threading;

namespace Vantor.Server;

/// <summary>How far cheats put the server's clock forward. Stored, because players' times must never lie in the future.</summary>
internal sealed class SkippedTime
{
    /// <summary>Keeps the clock well inside the calendar.</summary>
    private static readonly TimeSpan Most = TimeSpan.FromDays(100 * 365);

    private long milliseconds;

    public SkippedTime(FeatureRegistry server)
    {
        server.AddTables("CREATE TABLE IF NOT EXISTS skippedTime (number INTEGER PRIMARY KEY, milliseconds INTEGER NOT NULL)");
        milliseconds = (long)
            server.Database.Read(database => database.Find("SELECT COALESCE(SUM(milliseconds), 0) FROM skippedTime"))!;
    }

    public TimeSpan Total => TimeSpan.FromMilliseconds(Interlocked.Read(ref milliseconds));

    /// <summary>Counts from the moment at which the player's call is stored.</summary>
    /// <exception cref="RefusedException">The time is negative or too long.</exception>
    public void Add(long skipped, Player player)
    {
        if (skipped < 0 || skipped > (Most - Total).TotalMilliseconds)
            throw RefusedException.InvalidActions("That much time can't be skipped");

        player.Write(database =>
        {
            database.Execute("INSERT INTO skippedTime VALUES (NULL, $1)", skipped);
            Interlocked.Add(ref milliseconds, skipped);
        });
    }
}
