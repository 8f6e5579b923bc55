using System.Net;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Connections;

namespace Vantor.Server;

/// <summary>
/// Whoever calls from one address: a player, a household, a school. Each has a few calls answered at a time, and the others wait
/// without a thread. So however many of them one visitor sends, the next visitor's turn comes at once.
/// </summary>
internal sealed class Visitor
{
    private const int MostLines = 500;
    private const int MostAnsweredAtOnce = 4;
    private const int NewPlayersAnHour = 500;
    private static readonly TimeSpan Hour = TimeSpan.FromHours(1);

    private TimeSpan lastPlace = TimeSpan.MinValue;

    public SemaphoreSlim Lines { get; } = new(MostLines);

    public SemaphoreSlim Turns { get; } = new(MostAnsweredAtOnce);

    /// <summary>One at a time: a deletion searches all copies, and a long call takes ten times its length in memory.</summary>
    public SemaphoreSlim LongTurns { get; } = new(1);

    /// <summary>A place for a new player comes up every few seconds, and can be taken for an hour.</summary>
    /// <returns>Whether there is one now.</returns>
    public bool TakePlace(TimeSpan now)
    {
        lock (Turns)
        {
            var place = (lastPlace > now - Hour ? lastPlace : now - Hour) + Hour / NewPlayersAnHour;
            lastPlace = place <= now ? place : lastPlace;
            return place <= now;
        }
    }
}

/// <summary>As many as a server tells apart: two addresses hardly ever count as one visitor, and none has to be forgotten.</summary>
internal sealed class Visitors
{
    private readonly Visitor[] all = [.. Enumerable.Range(0, 1024).Select(static _ => new Visitor())];

    /// <summary>An IPv6 address counts by its first half, since whoever has one has all that begin like it. That half is 0 in IPv4.</summary>
    public Visitor this[IPAddress address]
    {
        get
        {
            var bytes = address.MapToIPv6().GetAddressBytes();
            var network = BitConverter.ToInt64(bytes);
            var hash = HashCode.Combine(network == 0 ? BitConverter.ToInt64(bytes, sizeof(long)) : network);
            return all[(uint)hash % all.Length];
        }
    }

    /// <summary>Hangs up on who has very many lines already: each takes one or two of the files that a process may open.</summary>
    public Task Serve(ConnectionContext line, ConnectionDelegate serve)
    {
        var lines = this[(line.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.None].Lines;
        return lines.Wait(0) ? serve(line).ContinueWith(_ => lines.Release(), TaskScheduler.Default) : Task.CompletedTask;
    }
}
