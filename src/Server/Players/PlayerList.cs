using System.Collections.Concurrent;
using System.Diagnostics;
using System.Threading;
using Microsoft.Data.Sqlite;

namespace Vantor.Server;

/// <summary>
/// Everybody who has ever signed in. One call of a player runs at a time, and all that it changes is stored, or nothing.
/// </summary>
internal sealed class PlayerList(Database database)
{
    private static readonly TimeSpan KeptInMemory = TimeSpan.FromMinutes(10);

    private readonly ConcurrentDictionary<int, Seat> seats = [];
    private DateTime nextTidying;

    /// <summary>The time since some fixed moment, by a clock that nobody can set. Plays and tests have one of their own.</summary>
    public Func<TimeSpan> SteadyTime { get; set; } = static () => Stopwatch.GetElapsedTime(0);

    /// <summary>Answers a call of the player's game.</summary>
    /// <exception cref="RefusedException">There is no such player.</exception>
    public T Answer<T>(int uid, DateTime now, Func<Player, T> call)
    {
        var steadyTime = SteadyTime(); // read at once, like "now": the call may have to wait for another one of the player
        return Use(uid, now, player =>
        {
            player.Timeline.NoteCall(now, steadyTime);
            return call(player);
        });
    }

    /// <exception cref="RefusedException">There is no such player.</exception>
    public T Use<T>(int uid, DateTime now, Func<Player, T> call)
    {
        Tidy(now);
        var seat = seats.GetOrAdd(uid, _ => new Seat());
        lock (seat)
        {
            seat.LastUse = now;
            var player = seat.Player ??= database.Read(connection => Find(uid, connection));
            try
            {
                var result = call(player);
                if (player.TakeChanges() is { } store)
                    database.Write(store);
                return result;
            }
            catch
            {
                seat.Player = null; // it may be half changed, so the next call loads what is stored
                throw;
            }
        }
    }

    private static Player Find(int uid, SqliteConnection connection) =>
        connection.Find("SELECT uid FROM players WHERE uid = $1", uid) is null
            ? throw new RefusedException("INVALID_USER", "There is no such player")
            : Player.Load(uid, connection);

    /// <summary>Frees the memory of players who haven't called for a while. Everything is on the disk.</summary>
    private void Tidy(DateTime now)
    {
        if (now < nextTidying)
            return;

        nextTidying = now + KeptInMemory;
        foreach (var seat in seats.Values)
        {
            if (now - seat.LastUse < KeptInMemory || !Monitor.TryEnter(seat))
                continue;

            seat.Player = null;
            Monitor.Exit(seat);
        }
    }

    private sealed class Seat
    {
        public Player? Player { get; set; }

        public DateTime LastUse { get; set; }
    }
}
