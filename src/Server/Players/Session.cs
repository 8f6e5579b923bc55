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

    /// <summary>False after <see cref="EndAll"/>, until somebody signs in.</summary>
    public bool HasBegun => facts[SessionFact] is not null;

    /// <summary>
    /// For a server that has gone back to a copy. Running games have done more since then, so they have to start again from what it
    /// knows.
    /// </summary>
    public static void EndAll(Database database) =>
        database.Write(connection => connection.Execute("DELETE FROM records WHERE kind = 'fact' AND key = $1", SessionFact));

    /// <summary>The player's id, which leads from a key to its player.</summary>
    public static bool TryReadPlayer(string key, out int uid) =>
        int.TryParse(key.Split('-')[0], NumberStyles.None, CultureInfo.InvariantCulture, out uid);

    /// <summary>
    /// Begins a session and ends the last one. The key follows from the sign-in's token, which only a repetition has: however late that
    /// comes, it leaves the session alone and gets the same answer.
    /// </summary>
    public string Begin(string platformId, CallFields call)
    {
        // A running game signs in again to hear of a fair's results. It may have calls on their way, and bags of crates.
        if (IsHeldBy(platformId, call.Get("sessionKey")))
            return call.Get("sessionKey");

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

    public bool IsHeldBy(string platformId, string key) =>
        CryptographicOperations.FixedTimeEquals(
            Encoding.ASCII.GetBytes(Mark(platformId, key)),
            Encoding.ASCII.GetBytes(facts[SessionFact] ?? "")
        );

    private static string Mark(string platformId, string key) => Digest($"{key} {platformId}");

    private static string Digest(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
