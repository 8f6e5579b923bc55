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
    /// <summary>Bytes. Some hundred players fit in, and a small machine has several times as much.</summary>
    private const long MostInMemory = 128 << 20;

    private readonly ConcurrentDictionary<int, Seat> seats = [];
    private long inMemory;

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
        Tidy();
        while (true)
        {
            var seat = seats.GetOrAdd(uid, static uid => new Seat(uid));
            lock (seat)
            {
                if (!seat.IsCleared)
                    return Use(seat, now, call);
            }
        }
    }

    private T Use<T>(Seat seat, DateTime now, Func<Player, T> call)
    {
        seat.LastUse = now;
        try
        {
            var player = seat.Player ??= database.Read(connection => Find(seat.Uid, connection));
            var before = player.Size;
            var result = call(player);
            if (before < Player.LeastGame && player.Size >= Player.LeastGame && !database.HasRoomForNewPlayers)
                throw RefusedException.DiskFull();

            if (player.TakeChanges() is { } store)
                database.Write(store);
            Measure(seat, player.Size);
            return result;
        }
        catch
        {
            Clear(seat); // the player may be half changed, so the next call loads what is stored
            throw;
        }
    }

    private static Player Find(int uid, SqliteConnection connection) =>
        connection.Find("SELECT uid FROM players WHERE uid = $1", uid) is null
            ? throw new RefusedException("INVALID_USER", "There is no such player")
            : Player.Load(uid, connection);

    /// <summary>Frees the memory of those who called longest ago when there are too many. Everything is on the disk.</summary>
    private void Tidy()
    {
        if (Interlocked.Read(ref inMemory) <= MostInMemory)
            return;

        foreach (var seat in seats.Values.OrderBy(seat => seat.LastUse))
        {
            if (Interlocked.Read(ref inMemory) <= MostInMemory / 2) // half at once, or the next call would have to search again
                return;
            if (!Monitor.TryEnter(seat))
                continue;

            Clear(seat);
            Monitor.Exit(seat);
        }
    }

    /// <summary>The seat must be locked. Who waits for it takes a new one.</summary>
    private void Clear(Seat seat)
    {
        Measure(seat, 0);
        seat.IsCleared = true;
        seats.TryRemove(new(seat.Uid, seat));
    }

    private void Measure(Seat seat, long size)
    {
        Interlocked.Add(ref inMemory, size - seat.Size);
        seat.Size = size;
    }

    private sealed class Seat(int uid)
    {
        public int Uid => uid;

        public Player? Player { get; set; }

        /// <summary>What the player takes up in memory, in bytes.</summary>
        public long Size { get; set; }

        public DateTime LastUse { get; set; }

        public bool IsCleared { get; set; }
    }
}
