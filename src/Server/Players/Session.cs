using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Vantor.Server;

/// <summary>
/// Decides who may speak for a player: the device that signed in last, with the key that it got then. The server keeps only a
/// hash of the key.
/// </summary>
internal sealed class Session(Player player, Notes facts)
{
    private const string SessionFact = "session";

    /// <summary>
    /// For a server that has gone back to a copy. Running games have done more since then, so they have to start again from what it
    /// knows.
    /// </summary>
    public static void EndAll(Database database) =>
        database.Write(connection => connection.Execute("DELETE FROM records WHERE kind = 'fact' AND key = $1", SessionFact));

    /// <summary>The player's id, which leads from a key to its player.</summary>
    /// <exception cref="RefusedException">It is no key.</exception>
    public static int ReadPlayer(string key) =>
        int.TryParse(key.Split('-')[0], NumberStyles.None, CultureInfo.InvariantCulture, out var uid) ? uid : throw NotSignedIn();

    /// <summary>
    /// Begins a session and ends the last one. The key follows from the sign-in's token, which only a repetition has: however late that
    /// comes, it leaves the session alone and gets the same answer.
    /// </summary>
    public string Begin(string platformId, CallFields call)
    {
        // A running game signs in again to hear of a fair's results. It may have calls on their way, and bags of crates.
        if (call.Get("sessionKey") is { Length: > 0 } running)
        {
            Check(platformId, running);
            return running;
        }

        var secret =
            call.Get("token").Length > 0 ? Digest(call.ToString()) : RandomNumberGenerator.GetHexString(32, lowercase: true);
        var key = $"{player.Uid}-{secret}";
        if (IsHeldBy(platformId, key))
            return key;

        facts[SessionFact] = Mark(platformId, key);
        player.Batches.Clear();
        player.Rivals.Clear();
        player.Notes("crate").Clear(); // what older servers have rolled, which no game has any more
        return key;
    }

    /// <exception cref="RefusedException">The game with this key no longer speaks for the player.</exception>
    public void Check(string platformId, string key)
    {
        if (facts[SessionFact] is null)
            throw new RefusedException("UPDATED_BY_ULVO", "The server has gone back to a copy of its players");
        if (!IsHeldBy(platformId, key))
            throw NotSignedIn();
    }

    private bool IsHeldBy(string platformId, string key) =>
        CryptographicOperations.FixedTimeEquals(
            Encoding.ASCII.GetBytes(Mark(platformId, key)),
            Encoding.ASCII.GetBytes(facts[SessionFact] ?? "")
        );

    private static RefusedException NotSignedIn() => new("INVALID_SESSION_KEY", "The player has signed in anew, or not at all");

    private static string Mark(string platformId, string key) => Digest($"{key} {platformId}");

    private static string Digest(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
