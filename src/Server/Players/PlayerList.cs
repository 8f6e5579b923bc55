using System.Collections.Concurrent;
using System.Threading;

namespace Vantor.Server;

/// <summary>Everybody who has signed in since the server started.</summary>
internal sealed class PlayerList
{
    private readonly ConcurrentDictionary<string, Player> players = [];
    private int lastUid;

    public Player GetOrAdd(string platformId) => players.GetOrAdd(platformId, _ => new Player(Interlocked.Increment(ref lastUid)));
}
